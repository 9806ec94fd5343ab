import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { ASKED_ORDER, type AskedOrder } from '#/core/constants/storageKeys';
import { store } from '#/core/store';

import { resultOf } from '../clients/result';
import { getLatestOrder } from '../orders';
import { askForCart } from './change';

const HOUR = 60 * 60 * 1000;

/** Written before the order goes out, so that a lost answer or a crash does not hide it. */
export function rememberAskedOrder() {
  const { auth, cart } = store.getState();
  const { _id: cartId, items } = cart.cartData;
  const goods = items?.map(({ sku }) => sku ?? '') ?? [];
  return ASKED_ORDER.set({ cartId, goods, country: auth.country, askedAt: Date.now() });
}

/** Tells whether an order that got no answer was placed all the same. */
export async function isOrderedUnheard(): Promise<boolean> {
  const asked = await ASKED_ORDER.get();
  if (!asked || asked.country !== store.getState().auth.country) return false;
  const { data: isPlaced, success } = await resultOf(() => wasPlaced(asked));
  if (success || Date.now() - asked.askedAt > HOUR) await ASKED_ORDER.remove();
  return !!isPlaced;
}

/** A cart that is still open was not ordered. A guest's that is closed was; a customer has a history. */
async function wasPlaced({ cartId, goods }: AskedOrder): Promise<boolean> {
  const isGuest = !store.getState().auth.authToken;
  const { data, errors } = await askForCart(isGuest ? (cartId ?? '') : null);
  const cart = data?.viewCart;
  if (cart && (isGuest || (cart._id === cartId && cart.items?.length))) return false;
  if (isGuest) {
    if (errors?.some(({ message }) => message.includes(NO_ACTIVE_CART))) return true;
    throw new Error('The service does not tell what became of the cart');
  }
  const latest = await getLatestOrder();
  if (!latest.success) throw new Error('The service does not tell what was ordered');
  const ordered = latest.data?.items?.map(({ sku }) => sku ?? '') ?? [];
  return ordered.length > 0 && ordered.every((sku) => goods.includes(sku));
}
