import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

/** Icon URLs. `right` is keyed by payment method. */
type Icons = Partial<Record<string, string>> & { right?: Partial<Record<string, string>> };

const defaults = { icons: {} as Icons };

/** Icon names that differ from the payment method’s code. */
const iconNames: Partial<Record<string, string>> = {
  payfort: 'tap',
  cashondelivery: 'cashOnDelivary',
  apple_pay: 'applePay',
  tap_apple_pay: 'applePay',
  tamara: 'tamaraLeft',
  tap_knet: 'knetLeft',
};

/** The icons before and after a payment method’s title, if configured. */
export function usePaymentIcons(code: string) {
  const { icons } = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaults);
  return { before: icons[iconNames[code] ?? code], after: icons.right?.[code] };
}
