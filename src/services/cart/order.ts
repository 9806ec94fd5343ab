import { isPaidInApp } from '#/core/constants/payments';
import {
  ASKED_ORDER,
  OPEN_PAYMENT,
  type OpenPayment,
  PLACED_ORDER,
} from '#/core/constants/storageKeys';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { ordersHaveChanged } from '#/core/store/myAccount';
import { awaitOrderConfirmation } from '#/core/store/orderConfirmation';

import { Refusal, reported, resultOf } from '../clients/result';
import { askForOrder, rememberAskedOrder } from './askedOrder';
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
  inTurn(async () => {
    await rememberAskedOrder().catch(logError);
    const { _id: cartId = null, paymentMethod } = store.getState().cart.cartData;
    const paymentCode = paymentMethod?.code ?? '';
    const ask = (cartToken: string | null) =>
      resultOf(() => askForOrder(cartToken, additionalInfo), reported('PLACE_ORDER'));

    let result = await ask(currentCartToken());
    // Without a word from the service the order may have been placed all the same.
    const isUnheard = !result.success && !result.error.message;
    if (isUnheard && isPaidInApp(paymentCode)) result = await ask(cartId);
    if (result.success || !isUnheard) await ASKED_ORDER.remove().catch(logError);
    if (result.success) await keepPlaced({ orderToken: result.data, paymentCode });
    return result;
  });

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

/** Written down before anything is paid: the app may be closed on the way. */
async function keepPlaced(order: OpenPayment) {
  PLACED_ORDER.set(order.orderToken).catch(logError);
  if (isPaidInApp(order.paymentCode)) await OPEN_PAYMENT.set(order).catch(logError);
  store.dispatch(awaitOrderConfirmation(order.orderToken));
  store.dispatch(ordersHaveChanged());
}

const RESTORE_CART = cartGraphql(
  `mutation RESTORE_CART($orderToken: String!) {
    restoreCart(orderToken: $orderToken) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Brings back the cart of an order that was not paid. */
export const restoreCart = (orderToken: string) =>
  changeCart(async () => {
    const isGuest = !store.getState().auth.authToken;
    const { restoreCart: cart } = await askCart(RESTORE_CART, { orderToken });
    if (isGuest && cart?._id) store.dispatch(setGuestToken(cart._id));
    return cart;
  }, reported('RESTORE_CART'));
