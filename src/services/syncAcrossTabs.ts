import { VL_ONLINE_AUTH_TOKEN, VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setGuestToken, setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { withoutPersisting } from '#/core/store/effects';

/**
 * Keeps the session and the guest cart in sync between browser tabs. Otherwise, a tab could show the
 * data of a customer who has signed out, or replace the guest cart by a new one.
 */
export function syncAcrossTabs() {
  const onChange = () => void syncSession().catch(logError);
  const subscriptions = [VL_ONLINE_AUTH_TOKEN, VL_ONLINE_GUEST_TOKEN].map((key) =>
    key.subscribe(onChange),
  );
  return () => subscriptions.forEach((unsubscribe) => unsubscribe());
}

async function syncSession() {
  const customer = (await VL_ONLINE_AUTH_TOKEN.get()) ?? '';
  const guestCart = (await VL_ONLINE_GUEST_TOKEN.get()) ?? '';
  const previous = store.getState().auth;

  withoutPersisting(() => {
    if (previous.authToken && previous.authToken !== customer) store.dispatch(setLogout());
    const { guestToken, guestCartToMerge } = store.getState().auth;
    if (guestCart !== (guestToken || guestCartToMerge || '')) {
      store.dispatch(setGuestToken(guestCart));
      if (!customer) store.dispatch(setCartData(null));
    }
    if (customer && customer !== previous.authToken) store.dispatch(setUserToken(customer));
  });
}
