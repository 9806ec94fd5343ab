import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { isPaidInApp } from '#/core/constants/payments';
import { ASKED_ORDER, type AskedOrder, OPEN_PAYMENT } from '#/core/constants/storageKeys';
import { cartGraphql } from '#/core/graphql';
import { store } from '#/core/store';

import { Refusal, resultOf } from '../clients/result';
import { getLatestOrder } from '../orders';
import { askCart, askForCart } from './change';

const PLACE_ORDER = cartGraphql(`
  mutation PLACE_ORDER($cartToken: String, $additionalInfo: String, $GAclientId: String) {
    placeOrder(cartToken: $cartToken, additionalInfo: $additionalInfo, GAclientId: $GAclientId) {
      token
    }
  }
`);

/** Gives the token of the order. A cart becomes one order, however often it is asked for. */
export async function askForOrder(cartToken: string | null, additionalInfo = {}): Promise<string> {
  const { placeOrder } = await askCart(PLACE_ORDER, {
    cartToken,
    additionalInfo: JSON.stringify(additionalInfo),
    GAclientId: store.getState().auth.appInstanceId,
  });
  if (!placeOrder?.token) throw new Refusal();
  return placeOrder.token;
}

const HOUR = 60 * 60 * 1000;

/** Written before the order goes out, so that a lost answer or a crash does not hide it. */
export function rememberAskedOrder() {
  const { auth, cart } = store.getState();
  const { _id: cartId, items, paymentMethod } = cart.cartData;
  const goods = items?.map(({ sku }) => sku ?? '') ?? [];
  const paymentCode = paymentMethod?.code;
  const { country } = auth;
  return ASKED_ORDER.set({ cartId, goods, country, paymentCode, askedAt: Date.now() });
}

/**
 * Tells whether an order that got no answer was placed all the same. One that waits to be paid is
 * not placed yet: it becomes the open payment.
 */
export async function isOrderedUnheard(): Promise<boolean> {
  const asked = await ASKED_ORDER.get();
  if (!asked || asked.country !== store.getState().auth.country) return false;
  const { data: isPlaced, success } = await resultOf(() => wasPlaced(asked));
  if (success || Date.now() - asked.askedAt > HOUR) await ASKED_ORDER.remove();
  return !!isPlaced;
}

/**
 * A cart that is still open was not ordered. A guest's cart that is closed was; of a customer's, the
 * order history tells.
 */
async function wasPlaced({ cartId, goods, paymentCode }: AskedOrder): Promise<boolean> {
  const isGuest = !store.getState().auth.authToken;
  const { data, errors } = await askForCart(isGuest ? (cartId ?? '') : null);
  const cart = data?.viewCart;
  if (cart && (isGuest || (cart._id === cartId && cart.items?.length))) return false;
  if (paymentCode && isPaidInApp(paymentCode)) {
    const orderToken = await askForOrder(cartId ?? null);
    await OPEN_PAYMENT.set({ orderToken, paymentCode });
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
