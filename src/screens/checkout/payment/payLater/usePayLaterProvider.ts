import { useLanguage } from '#/components';
import { BNPL, BNPL_VERSION_2_1_1, PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { PAYMENT_TYPE_TAMARA } from '#/core/constants/payments';
import { SCREEN_NAME_CHECKOUT, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import type { BnplProviderConfig } from '#/screens/product/payLater/provider';

const defaults = { list: {} as ByCountry<BnplProviderConfig[]> };

/** Legacy settings, used if the provider list doesn’t include Tamara. */
interface TamaraTexts {
  tamaraHeader?: string;
  tamaraFooter?: string;
  steps?: BnplProviderConfig['steps'];
}
const tamaraDefaults = { tamara: {} as TamaraTexts };
const tamaraConfig = { numberOfInstallmentsInTamara: 3, tamaraAllowingLimit: 5000 };
const tamaraHeader = {
  en: '3 interest free installments - ${amount}/Month',
  ar: '3 أقساط بلا فوائد - ${amount} شهرياً',
};

export function usePayLaterProvider(code = ''): Partial<BnplProviderConfig> {
  const { list } = useTexts(SCREEN_NAME_MY_CART, BNPL_VERSION_2_1_1, defaults);
  const country = useAppSelector((state) => state.auth.country);
  const language = useLanguage();
  const { tamara } = useTexts(SCREEN_NAME_MY_CART, BNPL, tamaraDefaults);
  const limits = useConfig(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, tamaraConfig);
  const provider = list[country]?.find(({ id }) => id === code);
  if (provider?.useThisInPlaceOrderScreen) return provider;
  if (code !== PAYMENT_TYPE_TAMARA) return {};
  return {
    noOfInstallments: limits.numberOfInstallmentsInTamara,
    header: tamara.tamaraHeader ?? tamaraHeader[language],
    steps: tamara.steps,
    footer: tamara.tamaraFooter,
    color: '#FEC06A',
    maxLimit: limits.tamaraAllowingLimit,
  };
}
