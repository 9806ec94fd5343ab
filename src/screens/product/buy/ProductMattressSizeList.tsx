import { StyleSheet } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import type { RelatedProduct } from '#/core/records/catalogue';
import { Image } from '#/platform/image';

import { isCustomized, isCustomizedProduct } from '../madeToMeasure/mattress/customizedVariant';
import { useProductPage } from '../page';
import { getVariantLabel, VariantOption, VariantRow } from './VariantRow';

/** The standard sizes. A custom size has its own section. */
export function ProductMattressSizeList(props: { variants: readonly RelatedProduct[] }) {
  const { product, otherProductFields } = useProductPage();
  const variants = props.variants.filter(
    (variant) => !isCustomized(variant) && getVariantLabel(variant),
  );
  const isMattress = otherProductFields.customized_category === 'mattress';
  if (isMattress && isCustomizedProduct(product)) return null;
  if (!variants[0]?.related_base_label) return null;

  const hasDrawings = variants.every((variant) => variant.related_display_image);
  const Size = isMattress && hasDrawings ? Drawing : Chip;
  return (
    <VariantRow
      variants={variants}
      renderVariant={(variant, isSelected) => <Size variant={variant} isSelected={isSelected} />}
    />
  );
}

interface SizeProps {
  variant: RelatedProduct;
  isSelected: boolean;
}

/** A drawing of the mattress with its measurements. */
const Drawing = ({ variant, isSelected }: SizeProps) => (
  <VariantOption
    variant={variant}
    isSelected={isSelected}
    style={[
      styles.drawing,
      isSelected && styles.selectedDrawing,
      variant.inventoryStock?.inStock === false && styles.soldOutDrawing,
    ]}
  >
    <Image source={variant.related_display_image ?? undefined} style={styles.image} />
  </VariantOption>
);

function Chip({ variant, isSelected }: SizeProps) {
  const { customized_category } = useProductPage().otherProductFields;
  const isSoldOut = variant.inventoryStock?.inStock === false;
  return (
    <VariantOption
      variant={variant}
      isSelected={isSelected}
      style={[styles.chip, isSelected && styles.selectedChip]}
    >
      {customized_category === 'grasscarpet' && (
        <Icon name="grass" size={18} color={palette.green_3} />
      )}
      <VelmoraText variant="T13" strike={isSoldOut} color={isSoldOut ? '#C2C2C2' : palette.black}>
        {getVariantLabel(variant)}
      </VelmoraText>
    </VariantOption>
  );
}

const styles = StyleSheet.create({
  drawing: {
    padding: 6,
    borderWidth: 1,
    borderColor: '#EEEEF7',
    borderRadius: 6,
  },
  selectedDrawing: { borderColor: '#1E306E' },
  soldOutDrawing: { opacity: 0.4 },
  image: { width: 80, height: 80 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minWidth: 44,
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#C2C2C2',
    borderRadius: 5,
  },
  selectedChip: { borderColor: palette.black },
});
