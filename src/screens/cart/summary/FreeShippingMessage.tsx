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
const configDefaults = {
  byCountry: {} as Partial<Record<string, { show?: boolean; amt?: number }>>,
};

/** Shows how much is missing for free shipping. */
export function FreeShippingMessage() {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_SHIPPING_MESSAGE, defaults);
  const { byCountry } = useConfig(SCREEN_NAME_MY_CART, FREE_SHIPPING_MESSAGE, configDefaults);
  const country = useAppSelector((state) => state.auth.country);
  const cart = useAppSelector((state) => state.cart.cartData);
  const currency = cart.countryInfo?.currency;

  const { show, amt } = byCountry[country] ?? {};
  const missing = getAmountToFreeShipping(cart, amt);
  if (!show || missing === undefined) return null;
  const isFree = missing <= 0;
  return (
    <View style={[styles.container, isFree && styles.free]}>
      <VelmoraText variant="T13" center>
        {isFree
          ? texts.successMessage
          : texts.description.replace('${amount}', () => formatMoney(currency, missing))}
      </VelmoraText>
    </View>
  );
}

/**
 * Undefined if spending more wouldn’t help: each seller has a limit of its own, to which other
 * sellers’ items don’t count.
 */
function getAmountToFreeShipping(cart: Partial<CartOutput>, defaultLimit?: number) {
  const { own, others } = getSellerShipping(cart);
  if (!own && others.length === 0) {
    const missing = Number(defaultLimit ?? NaN) - Number(cart.subTotal ?? NaN);
    return Number.isNaN(missing) ? undefined : missing;
  }
  if (shippingAmount(cart) === 0) return 0;
  const missing = own ? own.freeShippingApplicableAbove - own.orderTotal : 0;
  const isOnlyOwnCharge = own?.totalShippingCharge === shippingAmount(cart);
  return isOnlyOwnCharge && missing > 0 ? missing : undefined;
}

const styles = StyleSheet.create({
  container: { padding: 10, backgroundColor: '#FFF6DF' },
  free: { backgroundColor: palette.green },
});
