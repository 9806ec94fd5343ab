import { Analytics_Events, eventTokens, logPaymentInfo } from '#/core/analytics';
import {
  EVENT_NAME_CHECKOUT_OPTION_SELECTED,
  EVENT_NAME_CHECKOUT_PAYMENT_FAILURE,
  EVENT_NAME_CUSTOM_CLICK,
} from '#/core/constants/events';
import { PAYMENT_TYPE_APPLEPAY, PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { store } from '#/core/store';

export function reportPaymentMethodSelected(method: string) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CHECKOUT_OPTION_SELECTED,
    params: { index: getMethodIndex(method), method, country, language },
  });
}

/** The method’s position among all methods of the cart, including those that aren’t displayed. */
function getMethodIndex(method: string): number {
  const index = store.getState().cart.paymentTypes.findIndex(({ code }) => code === method);
  return Math.max(0, index);
}

const methodsChargedInApp = [PAYMENT_TYPE_PAYFORT, PAYMENT_TYPE_APPLEPAY];

export function reportPlaceOrderPress(method: string) {
  const { auth, cart } = store.getState();
  const { country, language } = auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { method, country, language },
    EventToken: eventTokens.click,
  });
  if (methodsChargedInApp.includes(method)) {
    logPaymentInfo({ cartData: cart.cartData, paymentType: method });
  }
}

/** The payment option as reported to analytics. Defaults to the payment method’s code and index. */
export interface ReportedMethod {
  index?: number | string;
  method?: string;
}

export function reportCardFailure(
  step: 'tokenization' | 'purchase',
  status?: string,
  message?: string,
  reportedMethod: ReportedMethod = {},
) {
  const { country, language } = store.getState().auth;
  const { method = PAYMENT_TYPE_PAYFORT } = reportedMethod;
  const { index = getMethodIndex(method) } = reportedMethod;
  Analytics_Events({
    eventName: EVENT_NAME_CHECKOUT_PAYMENT_FAILURE,
    params: { index, method, country, language, step, message: String(message ?? null), status },
  });
}
