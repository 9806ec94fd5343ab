import { apiResponseLog, registerSessionRules } from '#/core/report';
import { store } from '#/core/store';
import { setEmailOrMobileField, setGuestToken, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';

import { sessionRules, signOutCustomer } from './session';

registerSessionRules(sessionRules);

const refuse = (message: string) => apiResponseLog('VIEW_CART', {}, null, new Error(message));
const session = () => {
  const { auth, cart } = store.getState();
  return { customer: auth.authToken, guest: auth.guestToken, cart: cart.cartData._id };
};

beforeEach(async () => {
  await signOutCustomer();
  store.dispatch(setCartData({ _id: 'cart' }));
});

test('a refused customer is signed out and leaves no cart behind', () => {
  store.dispatch(setUserToken('bearer'));
  refuse('Unauthorized request, Please login and try again');
  expect(session()).toEqual({});
  expect(store.getState().auth.isGuest).toBe(true);
});

test('who comes next does not read who was here', async () => {
  store.dispatch(setEmailOrMobileField('layla@example.com'));
  await signOutCustomer();
  expect(store.getState().auth.emailOrMobileEntered).toBe('');
});

test('a refused guest keeps the cart', () => {
  store.dispatch(setGuestToken('cart'));
  refuse('Unauthorized request, Please login and try again');
  expect(session()).toEqual({ guest: 'cart', cart: 'cart' });
});

test('a cart that its service no longer knows is forgotten', () => {
  store.dispatch(setGuestToken('cart'));
  refuse("We couldn't find any active cart..!");
  expect(session()).toEqual({});
});
