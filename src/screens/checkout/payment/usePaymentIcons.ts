import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

/** Addresses of drawings; `right` goes by the codes of the payment methods. */
type Icons = Partial<Record<string, string>> & { right?: Partial<Record<string, string>> };

const defaults = { icons: {} as Icons };

/** The names of the drawings that are not called by the code of their method. */
const names: Partial<Record<string, string>> = {
  payfort: 'tap',
  cashondelivery: 'cashOnDelivary',
  apple_pay: 'applePay',
  tap_apple_pay: 'applePay',
  tamara: 'tamaraLeft',
  tap_knet: 'knetLeft',
};

/** The marks of a way to pay, before and after its title; none that the shop does not deliver. */
export function usePaymentIcons(code: string) {
  const { icons } = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaults);
  return { before: icons[names[code] ?? code], after: icons.right?.[code] };
}
