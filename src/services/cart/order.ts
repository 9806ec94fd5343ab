import { isPaidInApp } from '#/core/constants/payments';
import {
  UNCONFIRMED_ORDER,
  type PendingPayment,
  LAST_SEEN_CART,
} from '#/core/constants/storageKeys';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { ordersChanged } from '#/core/store/myAccount';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';

import { RejectedError, logErrorAs, toResult } from '../clients/result';
import { registerPayment } from '../payments/pendingPayments';
import { sendOrderRequest, saveUnconfirmedOrder, withOrderLock } from './unconfirmedOrder';
import { sendCartRequest, changeCart, getCurrentCartToken, enqueueCartChange } from './change';

const SET_EMAIL_TO_GUEST_CART = cartGraphql(
  `query SET_EMAIL_TO_GUEST_CART($cartToken: String!, $email: String!) {
    setEmailToGuestCart(cartToken: $cartToken, email: $email) { ...cartOutput }
  }`,
  [cartOutput],
);

/** A guest is asked for an address to write to before the order is placed. */
export const setEmailToGuestCart = (email: string) =>
  changeCart(async (cartToken) => {
    const answer = await sendCartRequest(SET_EMAIL_TO_GUEST_CART, {
      cartToken: cartToken ?? '',
      email,
    });
    return answer.setEmailToGuestCart;
  }, logErrorAs('SET_EMAIL_TO_GUEST_CART'));

/**
 * Gives the token of the placed order. `additionalInfo` may hold the card that pays: it is never
 * logged.
 */
export const placeOrder = (additionalInfo: object = {}) =>
  enqueueCartChange(() => withOrderLock(() => order(additionalInfo)));

async function order(additionalInfo: object) {
  await saveUnconfirmedOrder().catch(logError);
  await LAST_SEEN_CART.remove().catch(logError);
  const { _id: cartId = null, paymentMethod } = store.getState().cart.cartData;
  const paymentCode = paymentMethod?.code ?? '';
  const ask = (cartToken: string | null) =>
    toResult(() => sendOrderRequest(cartToken, additionalInfo), logErrorAs('PLACE_ORDER'));

  let result = await ask(getCurrentCartToken());
  // Without a word from the service the order may have been placed all the same.
  const isUnheard = !result.success && !result.error.message;
  if (isUnheard && isPaidInApp(paymentCode)) result = await ask(cartId);
  if (result.success) await keepPlaced({ orderToken: result.data, paymentCode, cartId });
  if (result.success || !isUnheard) await UNCONFIRMED_ORDER.remove().catch(logError);
  return result;
}

const PLACE_GIFT_CARD_ORDER = cartGraphql(`
  mutation PLACE_GIFT_CARD_ORDER($input: AddGiftCardItem!) {
    placeGiftCardOrder(input: $input) { token }
  }
`);

type GiftCardOrder = VariablesOf<typeof PLACE_GIFT_CARD_ORDER>['input'];

/** Gift cards are ordered by themselves, beside the cart. */
export const placeOrderGiftCard = (input: GiftCardOrder) =>
  toResult(async () => {
    const { placeGiftCardOrder: order } = await sendCartRequest(PLACE_GIFT_CARD_ORDER, { input });
    if (!order?.token) throw new RejectedError();
    const paymentCode = input.paymentMode ?? '';
    await keepPlaced({ orderToken: order.token, paymentCode, isGiftCard: true });
    return order.token;
  }, logError);

async function keepPlaced(order: PendingPayment) {
  const { country, userProfile } = store.getState().auth;
  const placed = { customerId: userProfile?._id, country, placedAt: Date.now() };
  if (isPaidInApp(order.paymentCode)) await registerPayment({ ...order, ...placed });
  store.dispatch(startOrderConfirmation(order.orderToken));
  store.dispatch(ordersChanged());
}
