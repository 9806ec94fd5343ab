import { StyleSheet, View } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import { findFirstImage, getProductImageUrl } from '#/core/links';
import type { RelatedProduct } from '#/core/records/catalogue';
import { Image } from '#/platform/image';

import { getVariantLabel, VariantOption, VariantRow } from './VariantRow';

export const ProductColorsList = ({ variants }: { variants: readonly RelatedProduct[] }) => (
  <VariantRow
    variants={variants}
    renderVariant={(variant, isSelected) => (
      <VariantOption
        variant={variant}
        isSelected={isSelected}
        // The stock of other variants is unknown until the full product has loaded.
        style={[
          styles.tile,
          !(variant.inventoryStock?.inStock ?? isSelected) && styles.unavailable,
        ]}
      >
        {findFirstImage(variant.media_gallery) ? (
          <Image
            source={getProductImageUrl(findFirstImage(variant.media_gallery), 100)}
            style={[styles.image, isSelected && styles.selected]}
          />
        ) : (
          <View style={[styles.image, styles.name, isSelected && styles.selected]}>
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
  unavailable: { opacity: 0.3 },
  image: {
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
