import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { palette, Touchable, VelmoraText } from '#/components';
import type { RelatedProduct } from '#/core/records/catalogue';
import { HorizontalList } from '#/platform/list';

import { useProductPage } from '../page';

interface VariantRowProps {
  variants: readonly RelatedProduct[];
  renderVariant: (variant: RelatedProduct, isSelected: boolean) => ReactNode;
}

/** A heading such as "Colour - Teal", and the variants in a row. */
export function VariantRow({ variants, renderVariant }: VariantRowProps) {
  const { product, selectedVariantId } = useProductPage();
  const findVariant = (id: string | null) => variants.find(({ _id }) => _id === id);
  // A variant that is still loading may only be in one of the two lists. The other list keeps
  // showing the current variant.
  const selected = findVariant(selectedVariantId) ?? findVariant(product._id);
  const label = variants.find((variant) => variant.related_base_label)?.related_base_label;
  const value = selected?.base_value && getVariantLabel(selected);
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={label ?? undefined}
      style={styles.section}
    >
      <VelmoraText variant="T14" color={palette.grey_7} style={styles.heading}>
        <VelmoraText variant="T14" mediumText>
          {label}
        </VelmoraText>
        {value && (label ? ` - ${value}` : value)}
      </VelmoraText>
      <HorizontalList
        items={variants}
        keyExtractor={({ _id }, index) => _id ?? String(index)}
        renderItem={(variant) => renderVariant(variant, variant === selected)}
        contentStyle={styles.variants}
      />
    </View>
  );
}

/** "Teal", "160 x 200 cm". */
export const getVariantLabel = ({ base_value, related_display_value }: RelatedProduct) =>
  String(base_value?.value ?? related_display_value ?? '');

interface VariantOptionProps {
  variant: RelatedProduct;
  isSelected: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function VariantOption({ variant, isSelected, style, children }: VariantOptionProps) {
  const { changeVariant } = useProductPage();
  return (
    <Touchable
      label={getVariantLabel(variant)}
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={!variant.inventoryStock?.inStock}
      onPress={() => changeVariant(variant)}
      style={style}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // With a background, TalkBack would read the label instead of the heading.
  section: { paddingVertical: 10 },
  // Reserves space, as the preview has no heading yet.
  heading: { minHeight: 20, marginHorizontal: 10, marginBottom: 8 },
  variants: { gap: 8, paddingHorizontal: 10 },
});
