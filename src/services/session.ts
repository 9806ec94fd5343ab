import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken, setLogout } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { cookies } from '#/platform/cookies';

/** Returns a check that fails once the customer or country changes, to drop stale responses. */
export function createSessionCheck() {
  const { session } = store.getState().auth;
  return () => store.getState().auth.session === session;
}

/** Signs the customer out on this device, without notifying any service. */
export async function signOutCustomer() {
  store.dispatch(setLogout());
  try {
    await cookies.clearAll();
  } catch (error) {
    logError(error);
  }
  return { success: true, error: null };
}

/** Keeps a guest cart that still has to be merged into the customer’s. */
export function clearCurrentCartData() {
  if (!store.getState().auth.authToken) store.dispatch(setGuestToken(null));
  store.dispatch(setCartData(null));
}

/** Keeps the current cart if the customer has started a new one since the order. */
export function clearOrderedCart(cartId?: string | null) {
  const { auth, cart } = store.getState();
  if (!cartId) return;
  if (auth.guestToken === cartId) store.dispatch(setGuestToken(null));
  if (cart.cartData._id === cartId) store.dispatch(setCartData(null));
}
