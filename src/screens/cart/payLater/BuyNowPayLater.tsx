import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { BNPL_VERSION_2_1_1 } from '#/core/constants/componentKeys';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import type { CartOutput } from '#/core/records/cart';
import { type ByCountry, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { PayCard } from '#/screens/product/payLater/PayCard';
import type { BnplProviderConfig } from '#/screens/product/payLater/provider';

const defaults = { header: '', subHeader: '', list: {} as ByCountry<BnplProviderConfig[]> };

export function BuyNowPayLater() {
  const { header, subHeader, list } = useTexts(SCREEN_NAME_MY_CART, BNPL_VERSION_2_1_1, defaults);
  const country = useAppSelector(({ auth }) => auth.country);
  const cart = useAppSelector((state) => state.cart.cartData);
  const total = getAmountToSplit(cart);
  const providers = getPayLaterProviders(total, list[country]);
  if (providers.length === 0) return null;
  return (
    <View style={styles.container}>
      <VelmoraText variant="small" mediumText color={palette.black_3}>
        {header}
      </VelmoraText>
      <VelmoraText variant="xxsmall" color={palette.grey_6} style={styles.subHeader}>
        {subHeader}
      </VelmoraText>
      {providers.map((provider) => (
        <PayCard
          key={provider.id}
          provider={provider}
          amount={{ total, currency: cart.countryInfo?.currency }}
        />
      ))}
    </View>
  );
}

/** Excludes the cash on delivery charge, which doesn’t apply if a provider pays. */
export function getAmountToSplit({ grandTotal, paymentMethod }: Partial<CartOutput>): number {
  const isCash = paymentMethod?.code === PAYMENT_TYPE_CASHONDELIVERY;
  return (grandTotal ?? 0) - (isCash ? (paymentMethod?.charge ?? 0) : 0);
}

/** All active providers, if at least one of them accepts the amount. */
export function getPayLaterProviders(
  total: number,
  list: BnplProviderConfig[] = [],
): BnplProviderConfig[] {
  const isAccepted = list.some(
    ({ show, minLimit = NaN, maxLimit = NaN }) =>
      show === true && minLimit <= total && total <= maxLimit,
  );
  if (!isAccepted) return [];
  return list
    .filter(({ show }) => show)
    .sort((one, other) => (one.orderNo ?? 0) - (other.orderNo ?? 0));
}

const styles = StyleSheet.create({
  container: {
    gap: 10,
    paddingTop: 25,
    paddingBottom: 10,
    paddingHorizontal: 15,
    borderTopWidth: 6.5,
    borderColor: palette.grey_10,
    backgroundColor: palette.white,
  },
  subHeader: { marginTop: -4, marginBottom: 4 },
});
