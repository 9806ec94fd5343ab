import type { CountryCode } from '#/core/constants/countries';
import {
  COUNTRY_CODE,
  GUEST_USER_SHIPPING_ADDRESS,
  LANGUAGE,
  SCREEN_SETTINGS,
  USER_PROFILE,
  VL_ONLINE_AUTH_TOKEN,
  VL_ONLINE_GUEST_EMAIL,
  VL_ONLINE_GUEST_TOKEN,
} from '#/core/constants/storageKeys';
import type { UserProfile, WishlistProduct } from '#/core/records/customer';
import type { ProductList } from '#/core/records/listing';
import type { TrackedShipment } from '#/core/records/orders';
import { queueRecord } from '#/platform/collector';

import { store } from '.';
import {
  getCustomerCountryData,
  setCountry,
  setGuestToken,
  setLanguage,
  setLogout,
  setRemoteConfig,
  setUserProfile,
  setUserToken,
} from './auth';
import { setCartData, setFreeGiftItems, setInstallments } from './checkout';
import { setCurrentGuestAddress } from './general';
import { setInitialOrderDetails } from './myAccount';
import { setOrderConfirmationDetails, setOrderDataForTracking } from './orderConfirmation';
import { setScreenSettings } from './screen';
import { setWishlistProductList } from './wishlist';

const { dispatch, getState } = store;
const told = (party: string) =>
  Object.assign(
    {},
    ...jest
      .mocked(queueRecord)
      .mock.calls.filter(([to]) => to === party)
      .map(([, record]) => record),
  );

const customer: UserProfile = {
  _id: 'customer-1',
  createdAt: '2026-01-01',
  updatedAt: '2026-01-01',
  firstName: 'Mariam',
  lastName: 'Haddad',
  email: 'mariam@example.com',
  authDetails: { isSocial: true, provider: 'google' },
  country: [
    {
      code: 'ae',
      data: {
        basicInfo: { mobile: '501234567' },
        tovra: { number: 'T1', tier: 'Gold', pointEarningRatio: 2 },
      },
    },
  ],
  address: [],
  updateAnalytics: true,
};

const home = {
  screenName: 'Home Screen',
  componentsCollection: {
    items: [
      {
        componentName: 'Page',
        componentData: {},
        config: { limit: { useInheritedConfig: true, most: 5, countries: { bh: { most: 3 } } } },
      },
    ],
  },
};

beforeEach(() => {
  dispatch(setLogout());
  dispatch(setCountry('ae'));
  jest.mocked(queueRecord).mockClear();
});

describe('signing in', () => {
  test('keeps the guest cart at hand until it is taken over', async () => {
    dispatch(setGuestToken('cart-1'));
    dispatch(setUserToken('token'));
    expect(getState().auth).toMatchObject({ isGuest: false, guestCartToMerge: 'cart-1' });
    expect(getState().auth.guestToken).toBeUndefined();
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe('cart-1');

    dispatch(setGuestToken());
    expect(getState().auth.guestCartToMerge).toBeUndefined();
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBeUndefined();
  });

  test('takes a token: restoring none leaves a guest', () => {
    dispatch(setUserToken(''));
    expect(getState().auth.isGuest).toBe(true);
  });

  test('introduces the customer to the marketing and push services', async () => {
    dispatch(setLanguage('ar'));
    dispatch(setUserProfile(customer));
    expect(told('marketing')).toMatchObject({
      login: 'mariam@example.com',
      attributes: { COUNTRY: 'ae', LANGUAGE: 'ar', MOBILE: '501234567', isSocialLogin: 0 },
    });
    expect(told('push')).toMatchObject({ login: 'customer-1', sms: '501234567' });
    expect(await USER_PROFILE.get()).toMatchObject(customer);
  });

  test.each(['000000000', 'none'])(
    'tells no e-mail and no number where there is none: %s',
    (mobile) => {
      const country = [{ code: 'ae', data: { basicInfo: { mobile } } }];
      dispatch(setUserProfile({ ...customer, country, email: null }));
      expect(told('marketing')).not.toHaveProperty('login');
      expect(told('marketing').attributes).not.toHaveProperty('MOBILE');
      expect(told('push')).toEqual({ tags: expect.objectContaining({ EMAIL: '', ISGUEST: 'no' }) });
    },
  );
});

test('the answer to a changed profile leaves the membership and the provider in place', () => {
  dispatch(setUserProfile(customer));
  const { authDetails, ...changed } = customer;
  const country = [{ code: 'ae', data: { basicInfo: { mobile: '509999999' } } }];
  dispatch(setUserProfile({ ...changed, country }));
  expect(getState().auth.userProfile).toMatchObject({
    authDetails,
    country: [{ data: { basicInfo: { mobile: '509999999' }, tovra: { number: 'T1' } } }],
  });

  dispatch(setUserProfile({ ...changed, _id: 'customer-2', country }));
  expect(getState().auth.userProfile?.authDetails).toBeUndefined();
});

test('a customer is known by the store country, else by the first there is', () => {
  const [first] = customer.country ?? [];
  const inBahrain = { code: 'bh', data: { basicInfo: { mobile: '36001234' } } };
  dispatch(setUserProfile({ ...customer, country: [first!, inBahrain] }));
  const codeIn = (country: CountryCode) => {
    dispatch(setCountry(country));
    return getCustomerCountryData(getState().auth)?.code;
  };
  expect((['bh', 'ae', 'om'] as const).map(codeIn)).toEqual(['bh', 'ae', 'ae']);
});

test('signing out leaves nothing of the customer, neither in the store nor on the device', async () => {
  const place = { latitude: 25.1, longitude: 55.2, city: 'Dubai' };
  await VL_ONLINE_AUTH_TOKEN.set('token');
  await VL_ONLINE_GUEST_EMAIL.set('guest@example.com');
  dispatch(setCurrentGuestAddress({ ...place, firstName: 'Mona', flatNo: '7' }));
  dispatch(setUserToken('token'));
  dispatch(setUserProfile(customer));
  dispatch(setCartData({ _id: 'cart', items: [] }));
  dispatch(setInstallments({ installment_detail: {} }));
  dispatch(setWishlistProductList([{ _id: 'SOFA' } as WishlistProduct]));
  dispatch(setInitialOrderDetails({ orderList: [{ referenceNo: 'O1' }] }));
  dispatch(setOrderConfirmationDetails({ orderNo: 'O1' }));
  expect(getState().wishlist.wishlistSkuList).toEqual(['SOFA']);

  dispatch(setLogout());
  const { auth, cart, wishlist, myAccount, orderConfirmation } = getState();
  expect(auth).toMatchObject({ isGuest: true, country: 'ae' });
  expect(auth.authToken ?? auth.userProfile).toBeUndefined();
  expect(cart).toMatchObject({ cartData: {}, cartModifiedData: null });
  expect(cart.payfortInstallments).toBeUndefined();
  expect(wishlist).toEqual({ wishlistProductList: [], wishlistSkuList: [] });
  expect(myAccount.orderList).toEqual([]);
  expect(orderConfirmation.orderDetails).toEqual({});
  expect(told('push')).toMatchObject({ logout: true });
  expect(told('marketing')).toMatchObject({ logout: 'mariam@example.com' });
  expect(getState().general.currentGuestAddress).toEqual(place);
  expect(await GUEST_USER_SHIPPING_ADDRESS.get()).toEqual(place);
  for (const key of [
    VL_ONLINE_AUTH_TOKEN,
    VL_ONLINE_GUEST_TOKEN,
    USER_PROFILE,
    VL_ONLINE_GUEST_EMAIL,
  ]) {
    expect(await key.get()).toBeUndefined();
  }
});

describe('a change of country', () => {
  const mostAtHome = () =>
    getState().screens.screenSettings['Home Screen']?.components.Page?.config.limit;

  test('brings its currency and its switches', async () => {
    dispatch(setScreenSettings({ screensCollection: { items: [home] }, country: 'ae' }));
    expect(mostAtHome()).toMatchObject({ most: 5 });
    dispatch(setCountry('bh'));
    expect(mostAtHome()).toMatchObject({ most: 3 });
    dispatch(setCountry('ae'));
    expect(mostAtHome()).toMatchObject({ most: 5 });
    expect(getState().auth.currency).toBe('AED');
    expect(await COUNTRY_CODE.get()).toBe('ae');
  });

  test('leaves behind what was for the last one', () => {
    dispatch(setOrderDataForTracking([{ referenceNo: 'AE1' } as TrackedShipment]));
    dispatch(setFreeGiftItems({ totalProducts: 1 } as ProductList));
    dispatch(setInstallments({}));
    dispatch(setWishlistProductList([{ _id: 'S1' } as WishlistProduct]));
    dispatch(setCountry('om'));
    const { cart, orderConfirmation, wishlist } = getState();
    expect(wishlist.wishlistProductList).toEqual([]);
    expect(orderConfirmation.orderData).toEqual([]);
    expect(cart).toMatchObject({ freeGiftItems: null, cartCoupons: [] });
    expect(cart.payfortInstallments).toBeUndefined();
  });

  test('finds an order of payment methods, also after remote settings without one', () => {
    dispatch(setRemoteConfig({ language: 'en' }));
    expect(getState().auth.remoteConfig.paymentMethodOrder?.countries?.bh).toHaveLength(10);
  });
});

test('settings that are empty or lack the home screen do not replace those on the device', async () => {
  dispatch(setScreenSettings({ screensCollection: { items: [home] } }));
  const kept = await SCREEN_SETTINGS.get();
  const held = getState().screens.screenSettings;
  dispatch(setScreenSettings({ screensCollection: null }));
  expect(getState().screens.screenSettings).toBe(held);
  dispatch(setScreenSettings({ screensCollection: { items: [] } }));
  expect(kept?.screensCollection?.items).toMatchObject([{ screenName: 'Home Screen' }]);
  expect(await SCREEN_SETTINGS.get()).toEqual(kept);
});

test('a language that the shop does not speak changes nothing', async () => {
  dispatch(setLanguage('ar'));
  dispatch(setLanguage('fr'));
  expect(getState().auth.language).toBe('ar');
  expect(await LANGUAGE.get()).toBe('ar');
});
