import { StyleSheet, View } from 'react-native';

import { Icon, palette, ProgressBar, Touchable, VelmoraText } from '#/components';
import { FREE_GIFT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import type { CartOutput } from '#/core/records/cart';
import { espTransform, replaceVariables } from '#/core/format';
import { type Destination, goHome, navigate } from '#/core/routes';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

const defaults = {
  toGetTheEligibilityMessage: 'You are {currency} {amount} Away From Free Gift',
  continueButton: 'Countinue Shopping',
};

const home: Record<string, string> = { en: 'Home', ar: 'المنزل' };
const switches = {
  enableFreebiee: false,
  /** The strip shows once this share of the sum is spent. */
  percentageToShowTheMycartStrip: 0.3,
  navigationFromStrip: home,
};

/** How far the cart is from its free gift, once a good part of the way is done. */
export function FreeGiftMyCartStrip() {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, defaults);
  const { enableFreebiee, percentageToShowTheMycartStrip, navigationFromStrip } = useConfig(
    SCREEN_NAME_MY_CART,
    FREE_GIFT,
    switches,
  );
  const cart = useAppSelector((state) => state.cart.cartData);
  const language = useAppSelector((state) => state.auth.language);
  const share = shareOfGift(cart);
  if (!enableFreebiee || share === null || share < (percentageToShowTheMycartStrip || 0.3)) {
    return null;
  }

  const message = replaceVariables(texts.toGetTheEligibilityMessage, {
    currency: cart.countryInfo?.currency,
    amount: espTransform(cart.cartMeta?.freebieInfo?.priceLeftToAddFreebie, { atCheckout: true }),
  });
  const goOn = () => {
    const route = navigationFromStrip[language];
    if (!route || route === home[language]) goHome();
    else navigate(...([route] as unknown as Destination));
  };
  return (
    <View style={styles.strip}>
      <Icon name="gift" size={28} />
      <View style={styles.way}>
        <VelmoraText variant="T12">{message}</VelmoraText>
        <ProgressBar progress={share} label={message} />
      </View>
      <Touchable label={texts.continueButton} onPress={goOn} style={styles.button}>
        <VelmoraText variant="T12" mediumText center color={palette.white}>
          {texts.continueButton}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

/** How much of the sum for a free gift is reached, from 0 to 1; null if there is none to earn. */
function shareOfGift({ grandTotal, cartMeta }: Partial<CartOutput>): number | null {
  const offer = cartMeta?.freebieInfo;
  if (!offer || offer.isFreebieApplicable || Number(offer.freebiePrice) > 0) return null;
  const spent = Number(grandTotal ?? NaN);
  const share = spent / (spent + Number(offer.priceLeftToAddFreebie ?? NaN));
  return Number.isNaN(share) ? null : share;
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: '#EBEEF7',
    backgroundColor: palette.white_2,
  },
  way: { flex: 1, gap: 6 },
  button: {
    minHeight: 44,
    maxWidth: 150,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: palette.black,
  },
});
