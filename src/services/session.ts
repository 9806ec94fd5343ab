import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken, setLogout } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { cookies } from '#/platform/cookies';

/**
 * Tells later on whether the shopper of this moment is still the one who shops, in the same
 * country: an answer may come too late.
 */
export function createSessionCheck() {
  const { session } = store.getState().auth;
  return () => store.getState().auth.session === session;
}

/** Signs the customer out on this device; no service is told. */
export async function signOutCustomer() {
  store.dispatch(setLogout());
  try {
    await cookies.clearAll();
  } catch (error) {
    logError(error);
  }
  return { success: true, error: null };
}

/** Forgets the cart in use. A guest's that is still to join the customer's waits on. */
export function clearCurrentCartData() {
  if (!store.getState().auth.authToken) store.dispatch(setGuestToken(null));
  store.dispatch(setCartData(null));
}

/** An ordered cart is over. One that the shopper has begun since stays. */
export function clearOrderedCart(cartId?: string | null) {
  const { auth, cart } = store.getState();
  if (!cartId) return;
  if (auth.guestToken === cartId) store.dispatch(setGuestToken(null));
  if (cart.cartData._id === cartId) store.dispatch(setCartData(null));
}
