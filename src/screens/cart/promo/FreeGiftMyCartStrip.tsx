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
const configDefaults = {
  enableFreebiee: false,
  /** The strip is displayed once this share of the required amount is spent. */
  percentageToShowTheMycartStrip: 0.3,
  navigationFromStrip: home,
};

/** The progress towards a free gift, once a good part of the required amount is spent. */
export function FreeGiftMyCartStrip() {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, defaults);
  const { enableFreebiee, percentageToShowTheMycartStrip, navigationFromStrip } = useConfig(
    SCREEN_NAME_MY_CART,
    FREE_GIFT,
    configDefaults,
  );
  const cart = useAppSelector((state) => state.cart.cartData);
  const language = useAppSelector((state) => state.auth.language);
  const progress = getGiftProgress(cart);
  if (!enableFreebiee || progress === null || progress < (percentageToShowTheMycartStrip || 0.3)) {
    return null;
  }

  const message = replaceVariables(texts.toGetTheEligibilityMessage, {
    currency: cart.countryInfo?.currency,
    amount: espTransform(cart.cartMeta?.freebieInfo?.priceLeftToAddFreebie, { atCheckout: true }),
  });
  const continueShopping = () => {
    const route = navigationFromStrip[language];
    if (!route || route === home[language]) goHome();
    else navigate(...([route] as unknown as Destination));
  };
  return (
    <View style={styles.strip}>
      <Icon name="gift" size={28} />
      <View style={styles.progress}>
        <VelmoraText variant="T12">{message}</VelmoraText>
        <ProgressBar progress={progress} label={message} />
      </View>
      <Touchable label={texts.continueButton} onPress={continueShopping} style={styles.button}>
        <VelmoraText variant="T12" mediumText center color={palette.white}>
          {texts.continueButton}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

/**
 * The spent share of the required amount, from 0 to 1. Null if there is no free gift to qualify
 * for.
 */
function getGiftProgress({ grandTotal, cartMeta }: Partial<CartOutput>): number | null {
  const offer = cartMeta?.freebieInfo;
  if (!offer || offer.isFreebieApplicable || Number(offer.freebiePrice) > 0) return null;
  const spent = Number(grandTotal ?? NaN);
  const progress = spent / (spent + Number(offer.priceLeftToAddFreebie ?? NaN));
  return Number.isNaN(progress) ? null : progress;
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: '#EBEEF7',
    backgroundColor: palette.white_2,
  },
  progress: { flex: 1, minWidth: 90, gap: 6 },
  button: {
    minHeight: 44,
    maxWidth: 150,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: palette.black,
  },
});
