import { StyleSheet, View } from 'react-native';

import { ProductImageView, VelmoraText } from '#/components';
import { findFirstImage, getImageUrl } from '#/core/links';
import { useAppSelector } from '#/core/store';

import { FreeGiftBox } from '../promo/FreeGiftBox';
import type { CartRow } from './rows';
import { useGiftBadge } from './useGiftBadge';

const SIZE = 121;

export function LineImage({ row }: { row: CartRow }) {
  return (
    <View style={styles.container}>
      <ProductImageView
        source={getImageUrl(findFirstImage(row.line.product?.mediaGallery), SIZE * 3)}
        fit="contain"
        style={styles.image}
      />
      <GiftTag row={row} />
    </View>
  );
}

/** A gift that has a price shows the badge of its promotion instead. */
function GiftTag({ row }: { row: CartRow }) {
  const { hasBadge, hasPrice } = useGiftBadge(row);
  const promoBadge = useAppSelector(
    ({ cart }) => cart.cartData.cartMeta?.freebieInfo?.promoBadge ?? '',
  );
  if (!hasBadge) return null;
  if (!hasPrice) return <FreeGiftBox extraStyle={styles.tag} />;
  return (
    <View style={[styles.tag, styles.badge]}>
      <VelmoraText variant="T11" mediumText>
        {promoBadge}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: SIZE, height: SIZE },
  image: { width: SIZE, height: SIZE, borderRadius: 4 },
  tag: { position: 'absolute', top: 0, start: 0 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#FEC96E',
    backgroundColor: '#FFDE53',
  },
});
