import {
  GUEST_USER_SHIPPING_ADDRESS,
  VL_ONLINE_AUTH_TOKEN,
  VL_ONLINE_GUEST_TOKEN,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken, setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { withoutPersisting } from '#/core/store/effects';
import { setCurrentGuestAddress } from '#/core/store/general';

/**
 * Who is signed in, which cart a guest fills and where the guest lives is the same in all tabs of a
 * browser.
 */
export function syncAcrossTabs() {
  const onMove = () => void followAddress().catch(logError);
  const onChange = () => void follow().catch(logError);
  const stops = [
    GUEST_USER_SHIPPING_ADDRESS.subscribe(onMove),
    VL_ONLINE_AUTH_TOKEN.subscribe(onChange),
    VL_ONLINE_GUEST_TOKEN.subscribe(onChange),
  ];
  return () => stops.forEach((stop) => stop());
}

async function followAddress() {
  const address = (await GUEST_USER_SHIPPING_ADDRESS.get()) ?? {};
  store.dispatch(setCurrentGuestAddress(address));
}

async function follow() {
  const customer = (await VL_ONLINE_AUTH_TOKEN.get()) ?? '';
  const guestCart = (await VL_ONLINE_GUEST_TOKEN.get()) ?? '';
  const before = store.getState().auth;

  withoutPersisting(() => {
    if (before.authToken && before.authToken !== customer) store.dispatch(setLogout());
    const { guestToken, guestCartToMerge } = store.getState().auth;
    if (guestCart !== (guestToken || guestCartToMerge || '')) {
      store.dispatch(setGuestToken(guestCart));
      if (!customer) store.dispatch(setCartData(null));
    }
    if (customer && customer !== before.authToken) store.dispatch(setUserToken(customer));
  });
}
