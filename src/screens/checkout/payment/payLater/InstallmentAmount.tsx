import { VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';
import { formatPayLaterHeader } from '#/screens/product/payLater/provider';

import { getTotalWithoutBankOffer } from '../card/bankOffer';
import { usePayLaterProvider } from './usePayLaterProvider';

/** The amount per instalment, without the charge and discount of the current payment method. */
export function InstallmentAmount({ code }: { code: string }) {
  const provider = usePayLaterProvider(code);
  const cart = useAppSelector((state) => state.cart.cartData);
  if (!provider.header) return null;
  const amount = { total: getTotalWithoutBankOffer(cart), currency: cart.countryInfo?.currency };
  return <VelmoraText variant="T12">{formatPayLaterHeader(provider, amount)}</VelmoraText>;
}
