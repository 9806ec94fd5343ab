import { isPaidInApp } from '#/core/constants/payments';
import { UNCONFIRMED_ORDER, LAST_SEEN_CART } from '#/core/constants/storageKeys';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { invalidateOrderData } from '#/core/queryKeys';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';

import { RejectedError, logErrorAs, toResult } from '../clients/result';
import { type PlacedOrder, saveOrderPayment } from '../payments/orderPayments';
import { sendOrderRequest, saveUnconfirmedOrder, withOrderLock } from './unconfirmedOrder';
import { sendCartRequest, changeCart, getCurrentCartToken, enqueueCartChange } from './change';

const SET_EMAIL_TO_GUEST_CART = cartGraphql(
  `query SET_EMAIL_TO_GUEST_CART($cartToken: String!, $email: String!) {
    setEmailToGuestCart(cartToken: $cartToken, email: $email) { ...cartOutput }
  }`,
  [cartOutput],
);

export const setEmailToGuestCart = (email: string) =>
  changeCart(async (cartToken) => {
    const result = await sendCartRequest(SET_EMAIL_TO_GUEST_CART, {
      cartToken: cartToken ?? '',
      email,
    });
    return result.setEmailToGuestCart;
  }, logErrorAs('SET_EMAIL_TO_GUEST_CART'));

/**
 * Returns the order token. `additionalInfo` may contain card details, so it’s never logged. The cart may lack its
 * payment method, for example if there’s nothing to pay.
 */
export const placeOrder = (
  additionalInfo: object = {},
  paymentCode = store.getState().cart.cartData.paymentMethod?.code ?? '',
) => enqueueCartChange(() => withOrderLock(() => sendOrder(additionalInfo, paymentCode)));

async function sendOrder(additionalInfo: object, paymentCode: string) {
  const { _id: cartId = null } = store.getState().cart.cartData;
  await saveUnconfirmedOrder(paymentCode).catch(logError);
  await LAST_SEEN_CART.remove().catch(logError);
  const result = await toResult(
    () => sendOrderRequest(getCurrentCartToken(), additionalInfo),
    logErrorAs('PLACE_ORDER'),
  );
  if (result.success) await registerOrder({ orderToken: result.data, paymentCode, cartId });
  // Without a response, the order may have been placed nevertheless.
  if (result.success || result.error.message) await UNCONFIRMED_ORDER.remove().catch(logError);
  return result;
}

const PLACE_GIFT_CARD_ORDER = cartGraphql(`
  mutation PLACE_GIFT_CARD_ORDER($input: AddGiftCardItem!) {
    placeGiftCardOrder(input: $input) { token }
  }
`);

type GiftCardOrder = VariablesOf<typeof PLACE_GIFT_CARD_ORDER>['input'];

/** Gift cards are ordered separately, without a cart. */
export const placeOrderGiftCard = (input: GiftCardOrder, paymentCode: string) =>
  toResult(async () => {
    const { placeGiftCardOrder: order } = await sendCartRequest(PLACE_GIFT_CARD_ORDER, { input });
    if (!order?.token) throw new RejectedError();
    await registerOrder({ orderToken: order.token, paymentCode, isGiftCard: true });
    return order.token;
  }, logError);

async function registerOrder(order: Omit<PlacedOrder, 'outcome'>) {
  await saveOrderPayment({
    ...order,
    outcome: isPaidInApp(order.paymentCode) ? undefined : 'paid',
  });
  store.dispatch(startOrderConfirmation(order.orderToken));
  invalidateOrderData();
}
