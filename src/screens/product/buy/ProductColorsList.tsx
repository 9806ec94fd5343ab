import { StyleSheet, View } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import { findFirstImage, getProductImageUrl } from '#/core/links';
import type { RelatedProduct } from '#/core/records/catalogue';
import { Image } from '#/platform/image';

import { getVariantLabel, VariantOption, VariantRow } from './VariantRow';

/** The product's colours, each with its picture. */
export const ProductColorsList = ({ variants }: { variants: readonly RelatedProduct[] }) => (
  <VariantRow
    variants={variants}
    renderVariant={(variant, isSelected) => (
      <VariantOption
        variant={variant}
        isSelected={isSelected}
        // While the page loads it is not known yet which of the others can be had.
        style={[styles.tile, !(variant.inventoryStock?.inStock ?? isSelected) && styles.pale]}
      >
        {findFirstImage(variant.media_gallery) ? (
          <Image
            source={getProductImageUrl(findFirstImage(variant.media_gallery), 100)}
            style={[styles.picture, isSelected && styles.selected]}
          />
        ) : (
          <View style={[styles.picture, styles.name, isSelected && styles.selected]}>
            <VelmoraText variant="T10" center numberOfLines={2}>
              {getVariantLabel(variant)}
            </VelmoraText>
          </View>
        )}
        {isSelected && (
          <Icon name="check" size={14} weight={3} color={palette.white} style={styles.tick} />
        )}
      </VariantOption>
    )}
  />
);

const styles = StyleSheet.create({
  tile: { width: 64, height: 64 },
  pale: { opacity: 0.3 },
  picture: {
    width: 64,
    height: 64,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'transparent',
  },
  name: { justifyContent: 'center', backgroundColor: palette.grey_10 },
  selected: { borderColor: palette.black },
  tick: {
    position: 'absolute',
    bottom: 3,
    end: 3,
    borderRadius: 7,
    backgroundColor: palette.black,
  },
});
