import { Analytics_Events, eventTokens, logPaymentInfo } from '#/core/analytics';
import {
  EVENT_NAME_CHECKOUT_OPTION_SELECTED,
  EVENT_NAME_CHECKOUT_PAYMENT_FAILURE,
  EVENT_NAME_CUSTOM_CLICK,
  EVENT_NAME_PAYMENT_FAILED,
  EVENT_NAME_PAYMENT_USER_ABORTED,
} from '#/core/constants/events';
import { PAYMENT_TYPE_APPLEPAY, PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { store } from '#/core/store';

import type { PaymentRedirect } from './page/paymentRedirect';

/** Tells analytics what was chosen, and its place in the list. */
export function reportPaymentMethodSelected(method: string, index: number) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CHECKOUT_OPTION_SELECTED,
    params: { index, method, country, language },
  });
}

/** These are charged by the app itself. */
const appCharges = [PAYMENT_TYPE_PAYFORT, PAYMENT_TYPE_APPLEPAY];

/** Tells analytics that the button was pressed which places the order. */
export function reportPlaceOrderPress(method: string) {
  const { auth, cart } = store.getState();
  const { country, language } = auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { method, country, language },
    EventToken: eventTokens.click,
  });
  if (appCharges.includes(method)) {
    logPaymentInfo({ cartData: cart.cartData, paymentType: method });
  }
}

/** What a card was chosen for: its place in a list, and the name there. */
export interface PaidChoice {
  index?: number | string;
  method?: string;
}

/** Tells analytics at which step a card failed. */
export function reportCardFailure(
  step: 'tokenization' | 'purchase',
  status?: string,
  message?: string,
  choice: PaidChoice = {},
) {
  const { auth, cart } = store.getState();
  const { country, language } = auth;
  const { method = PAYMENT_TYPE_PAYFORT } = choice;
  const place = cart.paymentTypes.findIndex(({ code }) => code === method);
  const { index = Math.max(0, place) } = choice;
  Analytics_Events({
    eventName: EVENT_NAME_CHECKOUT_PAYMENT_FAILURE,
    params: { index, method, country, language, step, message: String(message ?? null), status },
  });
}

/** Tells analytics why an order was not paid on its page. */
export function reportPaymentFailure(
  method: string,
  { isCancelled, errorMessage = '', failureCode }: PaymentRedirect,
) {
  // Its token would open the order to whoever reads the event.
  const orderNumber = store.getState().orderConfirmation.orderDetails.orderNo ?? '';
  if (isCancelled) {
    const params = { orderNumber, reason: 'USER_CLICK_BACK_BUTTON', method };
    return Analytics_Events({ eventName: EVENT_NAME_PAYMENT_USER_ABORTED, params });
  }
  Analytics_Events({
    eventName: EVENT_NAME_PAYMENT_FAILED,
    params: { reason: 'GATEWAY_FAILED', message: errorMessage, method, failureCode, orderNumber },
  });
}
