import { useLanguage } from '#/components';
import { BNPL_VERSION_2_1_1 } from '#/core/constants/componentKeys';
import { PAYMENT_TYPE_TAMARA } from '#/core/constants/payments';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { type ByCountry, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import type { BnplProviderConfig } from '#/screens/product/payLater/provider';

const defaults = { list: {} as ByCountry<BnplProviderConfig[]> };

const tamaraHeader = {
  en: '3 interest free installments - ${amount}/Month',
  ar: '3 أقساط بلا فوائد - ${amount}/شهرياً',
};

/** What the checkout tells of a provider. */
export function useProvider(code = ''): Partial<BnplProviderConfig> {
  const { list } = useTexts(SCREEN_NAME_MY_CART, BNPL_VERSION_2_1_1, defaults);
  const country = useAppSelector((state) => state.auth.country);
  const language = useLanguage();
  const provider = list[country]?.find(({ id }) => id === code);
  if (provider?.useThisInPlaceOrderScreen) return provider;
  return code === PAYMENT_TYPE_TAMARA
    ? { noOfInstallments: 3, header: tamaraHeader[language] }
    : {};
}
