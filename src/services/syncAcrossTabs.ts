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

/** Keeps the session, the guest cart and the guest’s address in sync between browser tabs. */
export function syncAcrossTabs() {
  const onAddressChange = () => void syncAddress().catch(logError);
  const onSessionChange = () => void syncSession().catch(logError);
  const subscriptions = [
    GUEST_USER_SHIPPING_ADDRESS.subscribe(onAddressChange),
    VL_ONLINE_AUTH_TOKEN.subscribe(onSessionChange),
    VL_ONLINE_GUEST_TOKEN.subscribe(onSessionChange),
  ];
  return () => subscriptions.forEach((unsubscribe) => unsubscribe());
}

async function syncAddress() {
  const address = (await GUEST_USER_SHIPPING_ADDRESS.get()) ?? {};
  store.dispatch(setCurrentGuestAddress(address));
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
