import { ASKED_ORDER, PLACED_ORDER } from '#/core/constants/storageKeys';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { ordersHaveChanged } from '#/core/store/myAccount';
import { awaitOrderConfirmation } from '#/core/store/orderConfirmation';

import { Refusal, reported, resultOf } from '../clients/result';
import { rememberAskedOrder } from './askedOrder';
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

const PLACE_ORDER = cartGraphql(`
  mutation PLACE_ORDER($cartToken: String, $additionalInfo: String, $GAclientId: String) {
    placeOrder(cartToken: $cartToken, additionalInfo: $additionalInfo, GAclientId: $GAclientId) {
      token
    }
  }
`);

/**
 * Gives the token of the placed order. `additionalInfo` may hold the card that pays: it is never
 * logged.
 */
export const placeOrder = (additionalInfo: object = {}) =>
  inTurn(async () => {
    await rememberAskedOrder().catch(logError);
    const result = await resultOf(async () => {
      const answer = await askCart(PLACE_ORDER, {
        cartToken: currentCartToken(),
        additionalInfo: JSON.stringify(additionalInfo),
        GAclientId: store.getState().auth.appInstanceId,
      });
      return placed(answer.placeOrder);
    }, reported('PLACE_ORDER'));
    // Without a word from the service the order may have been placed all the same.
    if (result.success || result.error.message) await ASKED_ORDER.remove().catch(logError);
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
  resultOf(
    async () => placed((await askCart(PLACE_GIFT_CARD_ORDER, { input })).placeGiftCardOrder),
    logError,
  );

function placed(order: { token: string | null } | null): string {
  if (!order?.token) throw new Refusal();
  PLACED_ORDER.set(order.token).catch(logError);
  store.dispatch(awaitOrderConfirmation(order.token));
  store.dispatch(ordersHaveChanged());
  return order.token;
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
