import { VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';
import { headerFor } from '#/screens/product/payLater/provider';

import { useProvider } from './provider';

/** What one part comes to, without what the present way of paying costs. */
export function Instalments({ code }: { code: string }) {
  const provider = useProvider(code);
  const cart = useAppSelector((state) => state.cart.cartData);
  if (!provider.header) return null;
  const total = (cart.grandTotal ?? 0) - (cart.paymentMethod?.charge ?? 0);
  const amount = { total, currency: cart.countryInfo?.currency };
  return <VelmoraText variant="T12">{headerFor(provider, amount)}</VelmoraText>;
}
