import plainStorage from '@react-native-async-storage/async-storage';

import { queryClient } from '#/core/queryClient';
import { reducer, store } from '#/core/store';
import { setLogout } from '#/core/store/auth';

const { auth, ...slices } = store.getState();

/** Resets the app to its first start. Requests in flight belong to an earlier session. */
export async function resetApp() {
  const { session } = store.getState().auth;
  store.replaceReducer(() => ({ ...slices, auth: { ...auth, session } }));
  store.replaceReducer(reducer);
  store.dispatch(setLogout());
  queryClient.clear();
  await plainStorage.clear();
}
