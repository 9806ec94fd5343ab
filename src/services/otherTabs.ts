import { VL_ONLINE_AUTH_TOKEN, VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken, setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { withoutWriting } from '#/core/store/effects';

/** Who is signed in, and which cart a guest fills, is the same in all tabs of a browser. */
export function followOtherTabs() {
  const onChange = () => void follow().catch(logError);
  const stops = [VL_ONLINE_AUTH_TOKEN, VL_ONLINE_GUEST_TOKEN].map((key) => key.watch(onChange));
  return () => stops.forEach((stop) => stop());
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
