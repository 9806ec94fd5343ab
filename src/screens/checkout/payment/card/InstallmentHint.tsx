import { palette, useLanguage, VelmoraText } from '#/components';
import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { type ByCountry, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCountryGatewaySettings } from '#/services/payments/gateway';

const defaults = { interestLabel: { countries: {} as ByCountry<string> } };
const defaultHints = {
  en: 'Zero interest installment option available',
  ar: 'يتوفر التقسيط بلا فوائد',
};

/** Shown if the total is high enough for instalments. */
export function InstallmentHint() {
  const { interestLabel } = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaults);
  const language = useLanguage();
  const country = useAppSelector((state) => state.auth.country);
  const total = useAppSelector((state) => state.cart.cartData.grandTotal ?? 0);
  const { installmentsAvailable, installmentMinAmount = Infinity } = getCountryGatewaySettings();
  if (!installmentsAvailable || total < installmentMinAmount) return null;
  return (
    <VelmoraText variant="T12" color={palette.green_4}>
      {interestLabel.countries?.[country] ?? defaultHints[language]}
    </VelmoraText>
  );
}
