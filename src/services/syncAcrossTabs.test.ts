import { VL_ONLINE_AUTH_TOKEN, VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setGuestToken, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { otherTabs } from '#/platform/deviceStore/otherTabs';

import { testBackend } from '../../backend/testing';
import { syncAcrossTabs } from './syncAcrossTabs';

testBackend();

const listeners = new Map<string, () => void>();
jest.spyOn(otherTabs, 'subscribe').mockImplementation((key, onChange) => {
  listeners.set(key, onChange);
  return () => {};
});

const session = () => {
  const { authToken, guestToken, guestCartToMerge } = store.getState().auth;
  return { customer: authToken, cart: guestToken, cartToMerge: guestCartToMerge };
};

/** Writes the tokens as another tab would, and notifies this one. */
async function changeInOtherTab(customer: string | undefined, cart: string | undefined) {
  await (customer ? VL_ONLINE_AUTH_TOKEN.set(customer) : VL_ONLINE_AUTH_TOKEN.remove());
  await (cart ? VL_ONLINE_GUEST_TOKEN.set(cart) : VL_ONLINE_GUEST_TOKEN.remove());
  listeners.get(VL_ONLINE_AUTH_TOKEN.name)?.();
  await wait(10);
}

beforeEach(() => {
  syncAcrossTabs();
  store.dispatch(setGuestToken('own'));
  store.dispatch(setCartData({ _id: 'own' }));
});

test('a guest’s cart follows the other tab', async () => {
  await changeInOtherTab(undefined, 'other');
  expect(session()).toMatchObject({ cart: 'other' });
  expect(store.getState().cart.cartData).toEqual({});
});

test('signing in or out applies to all tabs', async () => {
  await changeInOtherTab('layla', 'own');
  expect(session()).toEqual({ customer: 'layla', cartToMerge: 'own' });

  await changeInOtherTab('noor', undefined);
  expect(session()).toEqual({ customer: 'noor' });

  // The sign-out must not remove the guest cart that the other tab has started since.
  await changeInOtherTab(undefined, 'new');
  expect(session()).toEqual({ cart: 'new' });
  expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe('new');
});

test('a session that hasn’t changed isn’t reset', async () => {
  store.dispatch(setUserToken('layla'));
  const before = store.getState().auth;
  await changeInOtherTab('layla', 'own');
  expect(store.getState().auth).toBe(before);
});
