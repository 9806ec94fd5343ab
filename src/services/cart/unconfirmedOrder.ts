import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { isPaidInApp } from '#/core/constants/payments';
import { UNCONFIRMED_ORDER, type UnconfirmedOrder } from '#/core/constants/storageKeys';
import { cartGraphql } from '#/core/graphql';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { locks } from '#/platform/locks';

import { RejectedError, toResult } from '../clients/result';
import { getLatestOrder } from '../orders';
import { savePendingPayment } from '../payments/pendingPayments';
import { sendCartRequest, fetchCartWithErrors } from './change';

const PLACE_ORDER = cartGraphql(`
  mutation PLACE_ORDER($cartToken: String, $additionalInfo: String, $GAclientId: String) {
    placeOrder(cartToken: $cartToken, additionalInfo: $additionalInfo, GAclientId: $GAclientId) {
      token
    }
  }
`);

/** Gives the token of the order. A cart becomes one order, however often it is asked for. */
export async function sendOrderRequest(
  cartToken: string | null,
  additionalInfo = {},
): Promise<string> {
  const { placeOrder } = await sendCartRequest(PLACE_ORDER, {
    cartToken,
    additionalInfo: JSON.stringify(additionalInfo),
    GAclientId: store.getState().auth.appInstanceId,
  });
  if (!placeOrder?.token) throw new RejectedError();
  return placeOrder.token;
}

/** What became of an order can only be told once it has been answered, or will not be any more. */
export const withOrderLock = <Result>(work: () => Promise<Result>) =>
  locks.runExclusive('placing an order', work);

/** Written before the order goes out, so that a lost answer or a crash does not hide it. */
export function saveUnconfirmedOrder() {
  const { auth, cart } = store.getState();
  const { _id: cartId, items, paymentMethod } = cart.cartData;
  return UNCONFIRMED_ORDER.set({
    cartId,
    goods: items?.map(({ sku }) => sku ?? '') ?? [],
    paymentCode: paymentMethod?.code,
    country: auth.country,
    customerId: auth.userProfile?._id,
    askedAt: Date.now(),
  });
}

/**
 * The order that got no answer and was placed all the same, for as long as the shopper has not read
 * of it. One that waits to be paid is not placed yet: it becomes an open payment.
 */
export const findUnconfirmedOrder = () => withOrderLock(lookForOrder);

async function lookForOrder(): Promise<UnconfirmedOrder | undefined> {
  const asked = await UNCONFIRMED_ORDER.get();
  if (!asked || asked.isPlaced) return asked;
  if (asked.country !== store.getState().auth.country) return undefined;
  const { data: isPlaced, success } = await toResult(() => wasPlaced(asked));
  if (isPlaced) await UNCONFIRMED_ORDER.set({ ...asked, isPlaced });
  else if (success) await UNCONFIRMED_ORDER.remove();
  return isPlaced ? asked : undefined;
}

export const clearUnconfirmedOrder = () => UNCONFIRMED_ORDER.remove();

/**
 * A cart that is still open was not ordered. A guest's cart that is closed was; of a customer's, the
 * order history tells.
 */
async function wasPlaced(asked: UnconfirmedOrder): Promise<boolean> {
  const { cartId, goods, paymentCode, customerId, country, askedAt } = asked;
  const { authToken, guestToken } = store.getState().auth;
  const isGuest = !authToken;
  const { data, errors } = await fetchCartWithErrors(isGuest ? (cartId ?? '') : null);
  const cart = data?.viewCart;
  // It may have been closed before, for as long as the shop waited for the money.
  if (cart && isGuest && !guestToken) store.dispatch(setGuestToken(cart._id));
  if (cart && (isGuest || (cart._id === cartId && cart.items?.length))) return false;
  if (paymentCode && isPaidInApp(paymentCode)) {
    // Goods that a customer has chosen since would be ordered. The shop gives the others back itself.
    if (cart?.items?.length) return false;
    const orderToken = await sendOrderRequest(cartId ?? null);
    await savePendingPayment({
      orderToken,
      paymentCode,
      customerId,
      country,
      cartId,
      placedAt: askedAt,
    });
    return false;
  }
  if (isGuest) {
    if (errors?.some(({ message }) => message.includes(NO_ACTIVE_CART))) return true;
    throw new Error('The service does not tell what became of the cart');
  }
  const latest = await getLatestOrder();
  if (!latest.success) throw new Error('The service does not tell what was ordered');
  const ordered = latest.data?.items?.map(({ sku }) => sku ?? '') ?? [];
  return ordered.length > 0 && ordered.every((sku) => goods.includes(sku));
}
