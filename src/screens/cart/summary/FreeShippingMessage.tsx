import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';
import { FREE_SHIPPING_MESSAGE } from '#/core/constants/componentKeys/cart';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import type { CartOutput } from '#/core/records/cart';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { shippingAmount } from './charges';
import { getSellerShipping } from './sellerShipping';

const defaults = { description: '', successMessage: '' };
const switches = { byCountry: {} as Partial<Record<string, { show?: boolean; amt?: number }>> };

/** How far the cart is from free shipping. */
export function FreeShippingMessage() {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_SHIPPING_MESSAGE, defaults);
  const { byCountry } = useConfig(SCREEN_NAME_MY_CART, FREE_SHIPPING_MESSAGE, switches);
  const country = useAppSelector((state) => state.auth.country);
  const cart = useAppSelector((state) => state.cart.cartData);
  const currency = cart.countryInfo?.currency;

  const { show, amt } = byCountry[country] ?? {};
  const missing = missingForFreeShipping(cart, amt);
  if (!show || missing === undefined) return null;
  const isFree = missing <= 0;
  return (
    <View style={[styles.box, isFree && styles.reached]}>
      <VelmoraText variant="T13" center>
        {isFree
          ? texts.successMessage
          : texts.description.replace('${amount}', () => formatMoney(currency, missing))}
      </VelmoraText>
    </View>
  );
}

/**
 * What free shipping is away; nothing where spending more would not bring it. Every seller has a
 * limit of its own, and no other seller's goods count towards it.
 */
function missingForFreeShipping(cart: Partial<CartOutput>, usualLimit?: number) {
  const { own, others } = getSellerShipping(cart);
  if (!own && others.length === 0) {
    const missing = Number(usualLimit ?? NaN) - Number(cart.subTotal ?? NaN);
    return Number.isNaN(missing) ? undefined : missing;
  }
  if (shippingAmount(cart) === 0) return 0;
  const missing = own ? own.freeShippingApplicableAbove - own.orderTotal : 0;
  const isOwnAlone = own?.totalShippingCharge === shippingAmount(cart);
  return isOwnAlone && missing > 0 ? missing : undefined;
}

const styles = StyleSheet.create({
  box: { padding: 10, backgroundColor: '#FFF6DF' },
  reached: { backgroundColor: palette.green },
});
