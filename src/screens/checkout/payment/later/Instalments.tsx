import { VelmoraText } from '#/components';
import { money } from '#/core/format';
import { useAppSelector } from '#/core/store';

import { useProvider } from './provider';

/** What one part comes to, without what the present way of paying costs. */
export function Instalments({ code }: { code: string }) {
  const { header, noOfInstallments } = useProvider(code);
  const cart = useAppSelector((state) => state.cart.cartData);
  if (!header) return null;
  const total = (cart.grandTotal ?? 0) - (cart.paymentMethod?.charge ?? 0);
  const part = money(cart.countryInfo?.currency, total / (noOfInstallments || Infinity));
  return <VelmoraText variant="T12">{header.replace('${amount}', () => part)}</VelmoraText>;
}
