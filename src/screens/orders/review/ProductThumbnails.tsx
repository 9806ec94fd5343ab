import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { Image } from '#/platform/image';

import type { ReviewableItem } from './pendingReviews';
import { useReviewTexts } from './texts';

const SHOWN = 4;

/** The first of the goods in a row, and how many there are besides. */
export function ProductThumbnails({ items }: { items: ReviewableItem[] }) {
  const { more } = useReviewTexts();
  const others = items.length - SHOWN;
  return (
    <View style={styles.row}>
      {items.slice(0, SHOWN).map(({ sku, image, name }, place) => (
        <View key={`${sku}-${place}`} style={[styles.circle, place > 0 && styles.next]}>
          <Image source={image} fit="cover" label={name} style={styles.picture} />
          {others > 0 && place === SHOWN - 1 && (
            <View style={[StyleSheet.absoluteFill, styles.veil]}>
              <VelmoraText variant="T12" mediumText center color={palette.white}>
                {`+${others} ${more}`}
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
  next: { marginStart: -30 },
  picture: { flex: 1 },
  veil: {
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
});
