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
const getCustomerState = () => {
  const { auth, cart, general } = store.getState();
  const { country, currency, guestToken } = auth;
  return {
    country,
    currency,
    guestToken,
    cart: cart.cartData._id,
    address: general.currentGuestAddress,
  };
};

beforeEach(async () => {
  await signOutCustomer();
  store.dispatch(setGuestToken('cart'));
  store.dispatch(setCartData({ _id: 'cart' }));
  store.dispatch(setCurrentGuestAddress({ city: 'Dubai' }));
});

test('changing the country clears the data of a guest', async () => {
  await changeCountry(bahrain);
  expect(getCustomerState()).toEqual({ country: 'bh', currency: 'BHD', address: {} });
  expect(await VL_ONLINE_GUEST_TOKEN.get()).toBeUndefined();
});

test('changing the country keeps the cart of a customer', async () => {
  store.dispatch(setUserToken('bearer'));
  await changeCountry(bahrain);
  expect(getCustomerState()).toMatchObject({ country: 'bh', cart: 'cart' });
});

test('a country that can’t be stored isn’t applied', async () => {
  await changeCountry(getCountryData({ country: 'ae' })!);
  store.dispatch(setGuestToken('cart'));
  const before = getCustomerState();
  const write = jest.spyOn(deviceStore, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(changeCountry(bahrain)).rejects.toThrow('full');
  write.mockRestore();
  expect(getCustomerState()).toEqual(before);
});

test('a country without its own order of payment methods uses that of the UAE', async () => {
  const offered = [{ method: 'tabby', enabled: true }];
  store.dispatch(setRemoteConfig({ paymentMethodOrder: { countries: { ae: offered } } }));
  await changeCountry(bahrain);
  expect(store.getState().cart.paymentsOrder).toEqual(['tabby']);
});
