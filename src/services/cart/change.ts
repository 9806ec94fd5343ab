import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { cartGraphql } from '#/core/graphql';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setGuestToken } from '#/core/store/auth';
import { localLocks } from '#/platform/locks/localLocks';

import { KorvaGraphqlClient } from '../clients/cart';
import { fetchIntoStore } from '../clients/fetchIntoStore';
import { toResult } from '../clients/result';
import { clearCurrentCartData, createSessionCheck } from '../session';
import { storeCart } from './storeCart';

/** Identifies a guest’s cart. Null for customers, whose cart is found by their access token. */
export function getCurrentCartToken(): string | null {
  const { authToken, guestToken } = store.getState().auth;
  return authToken ? null : guestToken || null;
}

/**
 * Runs changes one after another, as simultaneous first adds would create two carts. `change` must
 * not await another queued change, which would never start.
 */
export const enqueueCartChange = <Result>(change: () => Promise<Result>) =>
  localLocks.runExclusive('cart', change);

type ErrorHandler = (failure: unknown) => void;
type SendChange = (cartToken: string | null) => Promise<CartOutput | null | undefined>;

/** Sends a change and stores the returned cart. If it fails, the cart is refetched. */
export async function changeCart(sendChange: SendChange, onError?: ErrorHandler) {
  const result = await toResult(() => runCartChange(sendChange), onError);
  if (!result.success) void refreshCart();
  return result;
}

/** Like `changeCart`, but throws errors, and leaves the displayed cart as it is. */
export const runCartChange = (sendChange: SendChange) =>
  enqueueCartChange(() => fetchIntoStore(() => withCartToken(sendChange), storeCart));

/**
 * Sends a request about the current cart. If it creates or restores a guest’s cart, that becomes the
 * current one, or is merged if the guest has signed in meanwhile.
 */
export async function withCartToken<Cart extends CartOutput | null | undefined>(
  sendChange: (cartToken: string | null) => Promise<Cart>,
): Promise<Cart> {
  const { authToken, country } = store.getState().auth;
  const cartToken = getCurrentCartToken();
  const cart = await sendChange(cartToken);
  const isNewGuestCart = !authToken && cart?._id && cart._id !== cartToken;
  if (isNewGuestCart && country === store.getState().auth.country)
    store.dispatch(setGuestToken(cart._id));
  return cart;
}

const VIEW_CART = cartGraphql(
  `query VIEW_CART($cartToken: String) {
    viewCart(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

const EMPTY_CART = {} as CartOutput;

export const fetchCart = async (cartToken: string | null) =>
  (await KorvaGraphqlClient.request(VIEW_CART, { cartToken })).viewCart;

/** Fetches the cart, and stores it unless the displayed one has changed in the meantime. */
export const refreshCart = (onError?: ErrorHandler) =>
  toResult(async () => {
    const { auth, cart } = store.getState();
    // Guests have no cart until they add something.
    if (!auth.authToken && !auth.guestToken) return EMPTY_CART;
    const isCurrentSession = createSessionCheck();
    const isUnchanged = () =>
      isCurrentSession() && store.getState().cart.cartData === cart.cartData;
    try {
      const fetched = (await fetchCart(getCurrentCartToken())) ?? EMPTY_CART;
      if (isUnchanged()) storeCart(fetched);
      return fetched;
    } catch (failure) {
      if (!isCartNotFound(failure)) throw failure;
      if (isUnchanged()) clearCurrentCartData();
      return EMPTY_CART;
    }
  }, onError);

/** True if a cart has expired, or has been ordered. */
export const isCartNotFound = (failure: unknown) =>
  (failure as Error).message.includes(NO_ACTIVE_CART);
