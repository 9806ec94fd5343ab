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
import { setCartData, setInstallments } from './checkout';
import { setCurrentGuestAddress } from './general';
import { setInitialOrderDetails } from './myAccount';
import { setOrderConfirmationDetails, setOrderDataForTracking } from './orderConfirmation';
import { setMattressDimensions } from './pdp';
import { setScreenSettings } from './screen';
import { setWishlistProductList } from './wishlist';

const { dispatch, getState } = store;
const getSentTo = (service: string) =>
  Object.assign(
    {},
    ...jest
      .mocked(queueRecord)
      .mock.calls.filter(([destination]) => destination === service)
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
  test('retains the guest cart until it has been merged', async () => {
    dispatch(setGuestToken('cart-1'));
    dispatch(setUserToken('token'));
    expect(getState().auth).toMatchObject({ isGuest: false, guestCartToMerge: 'cart-1' });
    expect(getState().auth.guestToken).toBeUndefined();
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe('cart-1');

    dispatch(setGuestToken());
    expect(getState().auth.guestCartToMerge).toBeUndefined();
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBeUndefined();
  });

  test('with an empty token leaves the user a guest', () => {
    dispatch(setUserToken(''));
    expect(getState().auth.isGuest).toBe(true);
  });

  test('identifies the customer in the marketing and push services', async () => {
    dispatch(setLanguage('ar'));
    dispatch(setUserProfile(customer));
    expect(getSentTo('marketing')).toMatchObject({
      login: 'mariam@example.com',
      attributes: { COUNTRY: 'ae', LANGUAGE: 'ar', MOBILE: '501234567', isSocialLogin: 0 },
    });
    expect(getSentTo('push')).toMatchObject({ login: 'customer-1', sms: '501234567' });
    expect(await USER_PROFILE.get()).toMatchObject(customer);
  });

  test.each(['000000000', 'none'])(
    'leaves out a missing email address and mobile number: %s',
    (mobile) => {
      const country = [{ code: 'ae', data: { basicInfo: { mobile } } }];
      dispatch(setUserProfile({ ...customer, country, email: null }));
      expect(getSentTo('marketing')).not.toHaveProperty('login');
      expect(getSentTo('marketing').attributes).not.toHaveProperty('MOBILE');
      expect(getSentTo('push')).toEqual({
        tags: expect.objectContaining({ EMAIL: '', ISGUEST: 'no' }),
      });
    },
  );
});

test('updating the profile retains the loyalty membership and sign-in provider', () => {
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

test('getCustomerCountryData falls back to the first country', () => {
  const [first] = customer.country ?? [];
  const inBahrain = { code: 'bh', data: { basicInfo: { mobile: '36001234' } } };
  dispatch(setUserProfile({ ...customer, country: [first!, inBahrain] }));
  const codeIn = (country: CountryCode) => {
    dispatch(setCountry(country));
    return getCustomerCountryData(getState().auth)?.code;
  };
  expect((['bh', 'ae', 'om'] as const).map(codeIn)).toEqual(['bh', 'ae', 'ae']);
});

test('signing out clears all personal data from the store and the device', async () => {
  const address = { latitude: 25.1, longitude: 55.2, city: 'Dubai' };
  await VL_ONLINE_AUTH_TOKEN.set('token');
  await VL_ONLINE_GUEST_EMAIL.set('guest@example.com');
  dispatch(setCurrentGuestAddress({ ...address, firstName: 'Mona', flatNo: '7' }));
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
  expect(getSentTo('push')).toMatchObject({ logout: true });
  expect(getSentTo('marketing')).toMatchObject({ logout: 'mariam@example.com' });
  expect(getState().general.currentGuestAddress).toEqual(address);
  expect(await GUEST_USER_SHIPPING_ADDRESS.get()).toEqual(address);
  for (const key of [
    VL_ONLINE_AUTH_TOKEN,
    VL_ONLINE_GUEST_TOKEN,
    USER_PROFILE,
    VL_ONLINE_GUEST_EMAIL,
  ]) {
    expect(await key.get()).toBeUndefined();
  }
});

test('an expired session doesn’t clear the size of a made-to-measure mattress', () => {
  const size = { length: '200', width: '150', uom: 'cm', addToCartbuttonStatus: true };
  dispatch(setMattressDimensions(size));
  dispatch(setLogout());
  expect(getState().pdp.userSelectedMattressDimensions).toEqual(size);
});

describe('changing the country', () => {
  const getHomeLimit = () =>
    getState().screens.screenSettings['Home Screen']?.components.Page?.config.limit;

  test('updates the currency and config', async () => {
    dispatch(setScreenSettings({ screensCollection: { items: [home] }, country: 'ae' }));
    expect(getHomeLimit()).toMatchObject({ most: 5 });
    dispatch(setCountry('bh'));
    expect(getHomeLimit()).toMatchObject({ most: 3 });
    dispatch(setCountry('ae'));
    expect(getHomeLimit()).toMatchObject({ most: 5 });
    expect(getState().auth.currency).toBe('AED');
    expect(await COUNTRY_CODE.get()).toBe('ae');
  });

  test('clears data of the previous country', () => {
    dispatch(setOrderDataForTracking([{ referenceNo: 'AE1' } as TrackedShipment]));
    dispatch(setInstallments({}));
    dispatch(setWishlistProductList([{ _id: 'S1' } as WishlistProduct]));
    dispatch(setCountry('om'));
    const { cart, orderConfirmation, wishlist } = getState();
    expect(wishlist.wishlistProductList).toEqual([]);
    expect(orderConfirmation.orderData).toEqual([]);
    expect(cart.payfortInstallments).toBeUndefined();
  });

  test('has a payment method order even if the remote config lacks one', () => {
    dispatch(setRemoteConfig({ language: 'en' }));
    expect(getState().auth.remoteConfig.paymentMethodOrder?.countries?.bh).toHaveLength(10);
  });
});

test('settings that are empty or lack the home screen aren’t persisted', async () => {
  dispatch(setScreenSettings({ screensCollection: { items: [home] } }));
  const persisted = await SCREEN_SETTINGS.get();
  const settings = getState().screens.screenSettings;
  dispatch(setScreenSettings({ screensCollection: null }));
  expect(getState().screens.screenSettings).toBe(settings);
  dispatch(setScreenSettings({ screensCollection: { items: [] } }));
  expect(persisted?.screensCollection?.items).toMatchObject([{ screenName: 'Home Screen' }]);
  expect(await SCREEN_SETTINGS.get()).toEqual(persisted);
});

test('setLanguage ignores unsupported languages', async () => {
  dispatch(setLanguage('ar'));
  dispatch(setLanguage('fr'));
  expect(getState().auth.language).toBe('ar');
  expect(await LANGUAGE.get()).toBe('ar');
});
