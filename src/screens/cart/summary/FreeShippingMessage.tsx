import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { money } from '#/core/format';
import { FREE_SHIPPING_MESSAGE } from '#/core/constants/componentKeys/cart';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { shippingAmount } from './charges';

const defaults = { description: '', successMessage: '' };
const switches = { byCountry: {} as Partial<Record<string, { show?: boolean; amt?: number }>> };

/** How far the cart is from free shipping. */
export function FreeShippingMessage() {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_SHIPPING_MESSAGE, defaults);
  const { byCountry } = useSwitches(SCREEN_NAME_MY_CART, FREE_SHIPPING_MESSAGE, switches);
  const country = useAppSelector((state) => state.auth.country);
  const cart = useAppSelector((state) => state.cart.cartData);
  const currency = cart.countryInfo?.currency;

  const { show, amt } = byCountry[country] ?? {};
  const missing = Number(amt ?? NaN) - Number(cart.subTotal ?? NaN);
  if (!show || Number.isNaN(missing)) return null;
  const isFree = missing <= 0;
  // A seller may have a limit of its own, which the order stays below.
  if (isFree && shippingAmount(cart) > 0) return null;
  return (
    <View style={[styles.box, isFree && styles.reached]}>
      <VelmoraText variant="T13" center>
        {isFree
          ? texts.successMessage
          : texts.description.replace('${amount}', () => money(currency, missing))}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 10, backgroundColor: '#FFF6DF' },
  reached: { backgroundColor: palette.green },
});
