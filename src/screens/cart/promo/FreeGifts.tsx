import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ProductImageView, Icon, palette, VelmoraText } from '#/components';
import { FREE_GIFT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { findFirstImage, getImageUrl } from '#/core/links';
import { useTexts } from '#/core/settings';
import { HorizontalList } from '#/platform/list';

import type { Gift } from './freeGiftOffer';

const defaults = { qtyLabelMobile: 'Qty: {qty}' };

/** A single gift has a card, several gifts have a horizontal list. */
export function FreeGifts({ gifts }: { gifts: Gift[] }) {
  const [first, ...others] = gifts;
  if (!first) return null;
  if (others.length === 0) return <FreeGiftSinglItem gift={first} />;
  return (
    <HorizontalList
      items={gifts}
      keyExtractor={({ product }) => product.sku ?? ''}
      renderItem={(gift) => <FreeGiftMultipleItem gift={gift} />}
    />
  );
}

interface GiftProps {
  gift: Gift;
  extraStyle?: StyleProp<ViewStyle>;
}

export const FreeGiftSinglItem = ({ gift, extraStyle }: GiftProps) => (
  <View style={[styles.card, extraStyle]}>
    <GiftImage gift={gift} size={72} />
    <View style={styles.details}>
      <VelmoraText variant="T13" mediumText numberOfLines={2}>
        {gift.product.fields?.name}
      </VelmoraText>
      <Quantity gift={gift} />
    </View>
  </View>
);

export const FreeGiftMultipleItem = ({ gift, extraStyle }: GiftProps) => (
  <View style={[styles.tile, extraStyle]}>
    <GiftImage gift={gift} size={108} />
    <View style={styles.tick}>
      <Icon name="checkCircle" size={18} color={palette.green_4} />
    </View>
    <VelmoraText variant="T12" numberOfLines={2}>
      {gift.product.fields?.name}
    </VelmoraText>
    <Quantity gift={gift} />
  </View>
);

const GiftImage = ({ gift, size }: { gift: Gift; size: number }) => (
  <ProductImageView
    source={getImageUrl(findFirstImage(gift.product.images), size * 3)}
    fit="contain"
    style={{ width: size, height: size }}
  />
);

function Quantity({ gift }: { gift: Gift }) {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, defaults);
  const label = texts.qtyLabelMobile || defaults.qtyLabelMobile;
  return (
    <VelmoraText variant="T12" mediumText color={palette.grey_7}>
      {label.replace('{qty}', String(gift.qty))}
    </VelmoraText>
  );
}

const border = { borderWidth: 1, borderColor: palette.grey_3, borderRadius: 4 } as const;
const styles = StyleSheet.create({
  card: {
    ...border,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 8,
    backgroundColor: palette.white,
  },
  details: { flex: 1, gap: 4 },
  tile: { ...border, width: 126, padding: 8, gap: 4, marginEnd: 10 },
  tick: { position: 'absolute', top: 6, start: 6 },
});
