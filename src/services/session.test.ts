import { store } from '#/core/store';
import { setCountry, setEmailOrMobileField, setGuestToken, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';

import { testBackend } from '../../backend/testing';
import { getAllIdeas } from './catalogue';
import { fetchIntoStore } from './clients/fetchIntoStore';
import { getProductList } from './listing';
import { getOrderList } from './orders';
import { createSessionCheck, signOutCustomer } from './session';
import { viewWallet } from './wallet';
import { getWishlist } from './wishlist';

const { faults, headers } = testBackend();
const session = () => {
  const { auth, cart } = store.getState();
  return { customer: auth.authToken, guest: auth.guestToken, cart: cart.cartData._id };
};

const page = { start: 0, limit: 5, range: '-12', sortBy: 'created_at', orderBy: 'desc' } as const;

test('an expired token signs the customer out, but only if the customer or cart service reports it', async () => {
  store.dispatch(setUserToken('expired'));
  store.dispatch(setCartData({ _id: 'cart' }));
  const rejected = await Promise.all([
    getOrderList({ country: 'ae', ...page }),
    viewWallet({ country: 'ae', mobileNumber: '501234567' }),
  ]);
  expect(rejected).toMatchObject([{ error: { status: 401 } }, { error: { status: 401 } }]);
  expect(session()).toEqual({ customer: 'expired', cart: 'cart' });

  await getWishlist();
  expect(session()).toEqual({});
});

test('an unauthorized response from a public service doesn’t sign the customer out', async () => {
  store.dispatch(setUserToken('customer'));
  faults.set({ service: '*', kind: 'refuse', message: 'Unauthorized request' });
  await Promise.all([getAllIdeas({ limit: 1, page: 0 }), getProductList({})]);
  expect(session().customer).toBe('customer');
});

test('a stale 401 doesn’t sign out the next customer', async () => {
  store.dispatch(setUserToken('expired'));
  const staleRequest = getWishlist();
  await Promise.resolve();
  await signOutCustomer();
  const token = headers('layla@example.com').authorization.slice(7);
  store.dispatch(setUserToken(token));
  await staleRequest;
  expect(session().customer).toBe(token);
});

test('an unauthorized guest keeps the cart', async () => {
  store.dispatch(setGuestToken('cart'));
  await getWishlist();
  expect(session().guest).toBe('cart');
});

test('a session ends when the customer or the country changes', async () => {
  for (const change of [setUserToken('layla'), setCountry('bh'), setUserToken('noor')]) {
    const isCurrentSession = createSessionCheck();
    store.dispatch(setCountry(store.getState().auth.country));
    expect(isCurrentSession()).toBe(true);
    store.dispatch(change);
    expect(isCurrentSession()).toBe(false);
  }
});

test('a record isn’t stored if the country changes while it loads', async () => {
  const save = jest.fn();
  const staleRequest = fetchIntoStore(async () => 'record', save);
  store.dispatch(setCountry('bh'));
  await staleRequest;
  expect(save).not.toHaveBeenCalled();
});

test('signing out clears the email address or mobile number that was entered', async () => {
  store.dispatch(setEmailOrMobileField('layla@example.com'));
  await signOutCustomer();
  expect(store.getState().auth.emailOrMobileEntered).toBe('');
});
