import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { Image } from '#/platform/image';

import type { ReviewableItem } from './pendingReviews';
import { useReviewTexts } from './texts';

const MAX_VISIBLE = 4;

/** The first products, with the number of further ones. */
export function ProductThumbnails({ items }: { items: ReviewableItem[] }) {
  const { more } = useReviewTexts();
  const hiddenCount = items.length - MAX_VISIBLE;
  return (
    <View style={styles.row}>
      {items.slice(0, MAX_VISIBLE).map(({ sku, image, name }, index) => (
        <View key={`${sku}-${index}`} style={[styles.circle, index > 0 && styles.overlapping]}>
          <Image source={image} fit="cover" label={name} style={styles.image} />
          {hiddenCount > 0 && index === MAX_VISIBLE - 1 && (
            <View style={[StyleSheet.absoluteFill, styles.overlay]}>
              <VelmoraText variant="T12" mediumText center color={palette.white}>
                {`+${hiddenCount} ${more}`}
              </VelmoraText>
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  circle: {
    width: 86,
    height: 86,
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 43,
    borderColor: palette.white,
    backgroundColor: palette.grey_10,
  },
  overlapping: { marginStart: -30 },
  image: { flex: 1 },
  overlay: {
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
});
