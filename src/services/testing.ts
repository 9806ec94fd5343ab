import plainStorage from '@react-native-async-storage/async-storage';

import { reducer, store } from '#/core/store';
import { setLogout } from '#/core/store/auth';

import { clearResponseCache } from './clients/graphql';

const { auth, ...slices } = store.getState();

/** Makes the app as it is on its first start. What is still under way counts for another session. */
export async function resetApp() {
  const { session } = store.getState().auth;
  store.replaceReducer(() => ({ ...slices, auth: { ...auth, session } }));
  store.replaceReducer(reducer);
  store.dispatch(setLogout());
  clearResponseCache();
  await plainStorage.clear();
}
