import {
  GUEST_USER_SHIPPING_ADDRESS,
  VL_ONLINE_AUTH_TOKEN,
  VL_ONLINE_GUEST_TOKEN,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken, setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { withoutWriting } from '#/core/store/effects';
import { setCurrentGuestAddress } from '#/core/store/general';

/**
 * Who is signed in, which cart a guest fills and where the guest lives is the same in all tabs of a
 * browser.
 */
export function followOtherTabs() {
  const onMove = () => void followAddress().catch(logError);
  const onChange = () => void follow().catch(logError);
  const stops = [
    GUEST_USER_SHIPPING_ADDRESS.watch(onMove),
    VL_ONLINE_AUTH_TOKEN.watch(onChange),
    VL_ONLINE_GUEST_TOKEN.watch(onChange),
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

  withoutWriting(() => {
    if (before.authToken && before.authToken !== customer) store.dispatch(setLogout());
    const { guestToken, guestCartToMerge } = store.getState().auth;
    if (guestCart !== (guestToken || guestCartToMerge || '')) {
      store.dispatch(setGuestToken(guestCart));
      if (!customer) store.dispatch(setCartData(null));
    }
    if (customer && customer !== before.authToken) store.dispatch(setUserToken(customer));
  });
}
