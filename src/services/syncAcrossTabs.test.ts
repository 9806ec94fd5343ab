import {
  GUEST_USER_SHIPPING_ADDRESS,
  VL_ONLINE_AUTH_TOKEN,
  VL_ONLINE_GUEST_TOKEN,
} from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setGuestToken, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { otherTabs } from '#/platform/deviceStore/otherTabs';

import { testBackend } from '../../backend/testing';
import { syncAcrossTabs } from './syncAcrossTabs';

testBackend();

const listeners = new Map<string, () => void>();
const tellOf = ({ name }: { name: string }) => listeners.get(name)?.();
jest.spyOn(otherTabs, 'watch').mockImplementation((key, onChange) => {
  listeners.set(key, onChange);
  return () => {};
});

const session = () => {
  const { authToken, guestToken, guestCartToMerge } = store.getState().auth;
  return { customer: authToken, cart: guestToken, waiting: guestCartToMerge };
};

/** What another tab writes; this one hears of it later. */
async function elsewhere(customer: string | undefined, cart: string | undefined) {
  await (customer ? VL_ONLINE_AUTH_TOKEN.set(customer) : VL_ONLINE_AUTH_TOKEN.remove());
  await (cart ? VL_ONLINE_GUEST_TOKEN.set(cart) : VL_ONLINE_GUEST_TOKEN.remove());
  tellOf(VL_ONLINE_AUTH_TOKEN);
  await wait(10);
}

beforeEach(() => {
  syncAcrossTabs();
  store.dispatch(setGuestToken('own'));
  store.dispatch(setCartData({ _id: 'own' }));
});

test('a guest goes on with the cart of the other tab', async () => {
  await elsewhere(undefined, 'other');
  expect(session()).toMatchObject({ cart: 'other' });
  expect(store.getState().cart.cartData).toEqual({});
});

test('who signs in there is signed in here, and who leaves there leaves here', async () => {
  await elsewhere('layla', 'own');
  expect(session()).toEqual({ customer: 'layla', waiting: 'own' });

  await elsewhere('noor', undefined);
  expect(session()).toEqual({ customer: 'noor' });

  // A guest's cart that was begun there since must outlive the news of the sign-out.
  await elsewhere(undefined, 'new');
  expect(session()).toEqual({ cart: 'new' });
  expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe('new');
});

test('a guest lives where the other tab says', async () => {
  await GUEST_USER_SHIPPING_ADDRESS.set({ address1: 'Corniche 1' });
  tellOf(GUEST_USER_SHIPPING_ADDRESS);
  await wait(10);
  expect(store.getState().general.currentGuestAddress).toEqual({ address1: 'Corniche 1' });
});

test('a session that was told of already stays as it is', async () => {
  store.dispatch(setUserToken('layla'));
  const before = store.getState().auth;
  await elsewhere('layla', 'own');
  expect(store.getState().auth).toBe(before);
});
