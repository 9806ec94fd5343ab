import plainStorage from '@react-native-async-storage/async-storage';

import { reducer, store } from '#/core/store';
import { setLogout } from '#/core/store/auth';

import { clearResponseCache } from './clients/graphql';

const { auth, ...slices } = store.getState();

/** Resets the app to its first start. Requests in flight belong to an earlier session. */
export async function resetApp() {
  const { session } = store.getState().auth;
  store.replaceReducer(() => ({ ...slices, auth: { ...auth, session } }));
  store.replaceReducer(reducer);
  store.dispatch(setLogout());
  clearResponseCache();
  await plainStorage.clear();
}
