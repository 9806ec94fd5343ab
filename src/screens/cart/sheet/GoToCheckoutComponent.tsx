import { StyleSheet, View } from 'react-native';

import {
  ProductImageView,
  palette,
  Seperator,
  useAccessibilityAnnouncement,
  VelmoraText,
} from '#/components';
import { PDP_HEADER } from '#/core/constants/componentKeys/product';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import { getImageUrl } from '#/core/links';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';

const defaults = {
  addedToCartSuccess: 'Added to your Cart',
  cartTotalLabel: 'Cart Total',
  successTickIcon: '',
};

interface GoToCheckoutComponentProps {
  name?: string | null;
  /** The URL of the product image. */
  image?: string | null;
}

/** The product that was added, and the cart’s new total. */
export function GoToCheckoutComponent({ name, image }: GoToCheckoutComponentProps) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  useAccessibilityAnnouncement(texts.addedToCartSuccess, { announceOnMount: true });
  return (
    <View style={styles.container}>
      <View style={styles.row}>
        {image ? (
          <ProductImageView source={getImageUrl(image, 195)} fit="contain" style={styles.image} />
        ) : null}
        <VelmoraText variant="small" numberOfLines={2} style={styles.name}>
          {name}
        </VelmoraText>
      </View>
      <Seperator />
      <View style={[styles.row, styles.spaced]}>
        <View style={styles.row}>
          {texts.successTickIcon ? (
            <Image source={texts.successTickIcon} style={styles.tick} />
          ) : null}
          <VelmoraText variant="T13">{texts.addedToCartSuccess}</VelmoraText>
        </View>
        <VelmoraText variant="T13">
          {`${texts.cartTotalLabel} `}
          <CartTotal />
        </VelmoraText>
      </View>
    </View>
  );
}

function CartTotal() {
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const total = useAppSelector((state) => state.cart.cartData.grandTotal);
  return (
    <VelmoraText variant="small" mediumText>
      {total ? formatMoney(currency, total) : currency}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  container: { gap: 12, paddingTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tick: { width: 18, height: 18 },
  spaced: { justifyContent: 'space-between', flexWrap: 'wrap' },
  image: {
    width: 65,
    height: 65,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.grey_2,
    borderRadius: 4,
  },
  name: { flex: 1 },
});
