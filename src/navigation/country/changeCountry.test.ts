import { getCountryData } from '#/core/constants/countries';
import { VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setGuestToken, setRemoteConfig, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { setCurrentGuestAddress } from '#/core/store/general';
import { deviceStore } from '#/platform/deviceStore';
import { signOutCustomer } from '#/services/session';

import { testBackend } from '../../../backend/testing';
import { changeCountry } from './changeCountry';

testBackend();

const bahrain = getCountryData({ country: 'bh' })!;
const state = () => {
  const { auth, cart, general } = store.getState();
  const { country, currency, guestToken } = auth;
  return {
    country,
    currency,
    guestToken,
    cart: cart.cartData._id,
    at: general.currentGuestAddress,
  };
};

beforeEach(async () => {
  await signOutCustomer();
  store.dispatch(setGuestToken('cart'));
  store.dispatch(setCartData({ _id: 'cart' }));
  store.dispatch(setCurrentGuestAddress({ city: 'Dubai' }));
});

test('a guest starts afresh in the new country', async () => {
  await changeCountry(bahrain);
  expect(state()).toEqual({ country: 'bh', currency: 'BHD', at: {} });
  expect(await VL_ONLINE_GUEST_TOKEN.get()).toBeUndefined();
});

test('a customer takes the cart along', async () => {
  store.dispatch(setUserToken('bearer'));
  await changeCountry(bahrain);
  expect(state()).toMatchObject({ country: 'bh', cart: 'cart' });
});

test('a change that cannot be written down changes nothing', async () => {
  await changeCountry(getCountryData({ country: 'ae' })!);
  store.dispatch(setGuestToken('cart'));
  const before = state();
  const write = jest.spyOn(deviceStore, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(changeCountry(bahrain)).rejects.toThrow('full');
  write.mockRestore();
  expect(state()).toEqual(before);
});

test('payments follow the UAE where a country has no order of its own', async () => {
  const offered = [{ method: 'tabby', enabled: true }];
  store.dispatch(setRemoteConfig({ paymentMethodOrder: { countries: { ae: offered } } }));
  await changeCountry(bahrain);
  expect(store.getState().cart.paymentsOrder).toEqual(['tabby']);
});
