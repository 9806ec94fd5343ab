import { VelmoraText } from '#/components';
import { BNPL_VERSION_2_1_1 } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { money } from '#/core/format';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

interface BnplProviderConfig {
  id: string;
  noOfInstallments?: number;
  /** "${amount}" in it stands for one part. */
  header?: string;
  useThisInPlaceOrderScreen?: boolean;
}
const defaults = { list: {} as Partial<Record<string, BnplProviderConfig[]>> };

/** What one part comes to, without what the present way of paying costs. */
export function Instalments({ code }: { code: string }) {
  const { list } = useTexts(SCREEN_NAME_MY_CART, BNPL_VERSION_2_1_1, defaults);
  const country = useAppSelector((state) => state.auth.country);
  const cart = useAppSelector((state) => state.cart.cartData);
  const provider = list[country]?.find(({ id }) => id === code);
  if (!provider?.useThisInPlaceOrderScreen || !provider.header) return null;
  const total = (cart.grandTotal ?? 0) - (cart.paymentMethod?.charge ?? 0);
  const part = money(cart.countryInfo?.currency, total / (provider.noOfInstallments || Infinity));
  return (
    <VelmoraText variant="T12">{provider.header.replace('${amount}', () => part)}</VelmoraText>
  );
}
