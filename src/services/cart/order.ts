import { isPaidInApp } from '#/core/constants/payments';
import { ASKED_ORDER, type OpenPayment, SEEN_CART } from '#/core/constants/storageKeys';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { ordersHaveChanged } from '#/core/store/myAccount';
import { awaitOrderConfirmation } from '#/core/store/orderConfirmation';

import { Refusal, reported, resultOf } from '../clients/result';
import { openPayment } from '../payments/openPayments';
import { askForOrder, rememberAskedOrder, whileNobodyOrders } from './askedOrder';
import { askCart, changeCart, currentCartToken, inTurn } from './change';

const SET_EMAIL_TO_GUEST_CART = cartGraphql(
  `query SET_EMAIL_TO_GUEST_CART($cartToken: String!, $email: String!) {
    setEmailToGuestCart(cartToken: $cartToken, email: $email) { ...cartOutput }
  }`,
  [cartOutput],
);

/** A guest is asked for an address to write to before the order is placed. */
export const setEmailToGuestCart = (email: string) =>
  changeCart(async (cartToken) => {
    const answer = await askCart(SET_EMAIL_TO_GUEST_CART, { cartToken: cartToken ?? '', email });
    return answer.setEmailToGuestCart;
  }, reported('SET_EMAIL_TO_GUEST_CART'));

/**
 * Gives the token of the placed order. `additionalInfo` may hold the card that pays: it is never
 * logged.
 */
export const placeOrder = (additionalInfo: object = {}) =>
  inTurn(() => whileNobodyOrders(() => order(additionalInfo)));

async function order(additionalInfo: object) {
  await rememberAskedOrder().catch(logError);
  await SEEN_CART.remove().catch(logError);
  const { _id: cartId = null, paymentMethod } = store.getState().cart.cartData;
  const paymentCode = paymentMethod?.code ?? '';
  const ask = (cartToken: string | null) =>
    resultOf(() => askForOrder(cartToken, additionalInfo), reported('PLACE_ORDER'));

  let result = await ask(currentCartToken());
  // Without a word from the service the order may have been placed all the same.
  const isUnheard = !result.success && !result.error.message;
  if (isUnheard && isPaidInApp(paymentCode)) result = await ask(cartId);
  if (result.success) await keepPlaced({ orderToken: result.data, paymentCode, cartId });
  if (result.success || !isUnheard) await ASKED_ORDER.remove().catch(logError);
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
  resultOf(async () => {
    const { placeGiftCardOrder: order } = await askCart(PLACE_GIFT_CARD_ORDER, { input });
    if (!order?.token) throw new Refusal();
    const paymentCode = input.paymentMode ?? '';
    await keepPlaced({ orderToken: order.token, paymentCode, isGiftCard: true });
    return order.token;
  }, logError);

async function keepPlaced(order: OpenPayment) {
  const { country, userProfile } = store.getState().auth;
  const placed = { customerId: userProfile?._id, country, placedAt: Date.now() };
  if (isPaidInApp(order.paymentCode)) await openPayment({ ...order, ...placed });
  store.dispatch(awaitOrderConfirmation(order.orderToken));
  store.dispatch(ordersHaveChanged());
}
