import { isPaidInApp } from '#/core/constants/payments';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { invalidateOrderData } from '#/core/queryKeys';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';

import { KorvaGraphqlClient } from '../clients/cart';
import { RejectedError, logErrorAs, toResult } from '../clients/result';
import { type PlacedOrder, saveOrderPayment } from '../payments/orderPayments';
import { changeCart, getCurrentCartToken } from './change';
import { clearUnconfirmedOrder, saveUnconfirmedOrder, withOrderLock } from './unconfirmedOrder';

const SET_EMAIL_TO_GUEST_CART = cartGraphql(
  `query SET_EMAIL_TO_GUEST_CART($cartToken: String!, $email: String!) {
    setEmailToGuestCart(cartToken: $cartToken, email: $email) { ...cartOutput }
  }`,
  [cartOutput],
);

export const setEmailToGuestCart = (email: string) =>
  changeCart(async (cartToken) => {
    const result = await KorvaGraphqlClient.request(SET_EMAIL_TO_GUEST_CART, {
      cartToken: cartToken ?? '',
      email,
    });
    return result.setEmailToGuestCart;
  }, logErrorAs('SET_EMAIL_TO_GUEST_CART'));

const PLACE_ORDER = cartGraphql(`
  mutation PLACE_ORDER($cartToken: String, $additionalInfo: String, $GAclientId: String) {
    placeOrder(cartToken: $cartToken, additionalInfo: $additionalInfo, GAclientId: $GAclientId) {
      token
    }
  }
`);

/**
 * Returns the order token. `additionalInfo` may contain card details, so it’s never logged. The cart may
 * lack its payment method, for example if there’s nothing to pay.
 */
export const placeOrder = (
  additionalInfo: object = {},
  paymentCode = store.getState().cart.cartData.paymentMethod?.code ?? '',
) =>
  withOrderLock(async () => {
    const { auth, cart } = store.getState();
    await saveUnconfirmedOrder(paymentCode).catch(logError);
    const result = await toResult(async () => {
      const { placeOrder: order } = await KorvaGraphqlClient.request(PLACE_ORDER, {
        cartToken: getCurrentCartToken(),
        additionalInfo: JSON.stringify(additionalInfo),
        GAclientId: auth.appInstanceId,
      });
      if (!order?.token) throw new RejectedError();
      return order.token;
    }, logErrorAs('PLACE_ORDER'));
    if (result.success)
      await registerOrder({ orderToken: result.data, paymentCode, cartId: cart.cartData._id });
    // Without a response, the order may have been placed nevertheless.
    if (result.success || result.error.message) await clearUnconfirmedOrder().catch(logError);
    return result;
  });

const PLACE_GIFT_CARD_ORDER = cartGraphql(`
  mutation PLACE_GIFT_CARD_ORDER($input: AddGiftCardItem!) {
    placeGiftCardOrder(input: $input) { token }
  }
`);

type GiftCardOrder = VariablesOf<typeof PLACE_GIFT_CARD_ORDER>['input'];

/** Gift cards are ordered separately, without a cart. */
export const placeOrderGiftCard = (input: GiftCardOrder, paymentCode: string) =>
  toResult(async () => {
    const { placeGiftCardOrder: order } = await KorvaGraphqlClient.request(PLACE_GIFT_CARD_ORDER, {
      input,
    });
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
