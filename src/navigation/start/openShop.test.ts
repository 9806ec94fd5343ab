import {
  COUNTRY_CODE,
  DEVICE_LANGUAGE,
  PERSISTED_SLICES,
  LANGUAGE,
  SCREEN_SETTINGS,
  VL_ONLINE_AUTH_TOKEN,
  VL_ONLINE_GUEST_TOKEN,
} from '#/core/constants/storageKeys';
import { registerNavigator, type Navigator } from '#/core/routes';
import { getSpecificScreenCollection, readTexts } from '#/core/settings';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/persistableData';
import { setScreenSettings } from '#/core/store/screen';
import { localisation } from '#/platform/localisation';
import { restart } from '#/platform/updates';

import { testBackend } from '../../../backend/testing';
import { openShop } from './openShop';

jest.mock('#/platform/updates', () => ({ restart: jest.fn() }));

const { faults } = testBackend();
const resetTo = jest.fn();
registerNavigator({ resetTo } as unknown as Navigator);

const auth = () => store.getState().auth;

beforeEach(async () => {
  // The start leaves timers behind; time passes by itself, and faster when asked to.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate'] });
  resetTo.mockClear();
  localisation.region = 'ae';
  store.dispatch(setScreenSettings({ screensCollection: { items: [] } }));
  for (const key of [COUNTRY_CODE, LANGUAGE, SCREEN_SETTINGS]) await key.remove();
});

test.each([
  ['the country of last time', 'bh/en/', 'om', 'App', 'bh'],
  ['the UAE for a phone from there', null, 'ae', 'App', 'ae'],
  ['a choice for any other phone', null, 'om', 'ChooseCountry', undefined],
  [
    'a choice where the country of last time has no shop',
    'kw/en/',
    'kw',
    'ChooseCountry',
    'kw/en/',
  ],
])('opens %s', async (_case, kept, region, screen, country) => {
  if (kept) await COUNTRY_CODE.set(kept);
  localisation.region = region;
  await openShop();
  expect(resetTo).toHaveBeenCalledWith(screen);
  expect(await COUNTRY_CODE.get()).toBe(country);
});

test('a customer who has just signed in can still take over the cart of before', async () => {
  await VL_ONLINE_GUEST_TOKEN.set('cart');
  await VL_ONLINE_AUTH_TOKEN.set('bearer');
  await openShop();
  expect(auth()).toMatchObject({ authToken: 'bearer', guestCartToMerge: 'cart', isGuest: false });
});

test('one slice goes on from run to run, as earlier apps kept it', async () => {
  await PERSISTED_SLICES.set({ persistableData: '{"trackData":["home"]}' });
  await openShop();
  expect(store.getState().persistableData.trackData).toEqual(['home']);
  store.dispatch(setCartAnalyticsData(['home', 'sofas']));
  expect(await PERSISTED_SLICES.get()).toEqual({
    persistableData: '{"trackData":["home","sofas"]}',
  });
});

test('a layout that does not fit the language takes a new run', async () => {
  await LANGUAGE.set('ar');
  await openShop();
  expect(restart).toHaveBeenCalled();
  expect(resetTo).not.toHaveBeenCalled();
});

test.each([
  ['was chosen in the app', 'en', 'ar'],
  ['the phone has been set to since', 'ar', 'en'],
])('the shop opens in the language that %s', async (_case, deviceBefore, language) => {
  await LANGUAGE.set('ar');
  await DEVICE_LANGUAGE.set(deviceBefore);
  await openShop();
  expect(auth().language).toBe(language);
});

test('without any service, the settings of last time serve the country of today', async () => {
  const limit = { useInheritedConfig: true, most: 5, countries: { bh: { most: 3 } } };
  const component = { componentName: 'Page', componentData: {}, config: { limit } };
  const screen = { screenName: 'Home Screen', componentsCollection: { items: [component] } };
  const kept = { screensCollection: { items: [screen] }, country: 'ae', language: 'en' };
  await SCREEN_SETTINGS.set(kept);
  await COUNTRY_CODE.set('bh');
  faults.set({ service: '*', kind: 'down' });

  await openShop();
  expect(resetTo).toHaveBeenCalledWith('App');
  expect(getSpecificScreenCollection('Home Screen', 'Page').config.limit).toMatchObject({
    most: 3,
  });
});

test('without services and settings the shop opens all the same, and gets them later', async () => {
  faults.set({ service: '*', kind: 'down' });
  const opening = openShop();
  await jest.advanceTimersByTimeAsync(14_000);
  expect(resetTo).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  await opening;
  expect(resetTo).toHaveBeenCalled();

  faults.clear();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(getSpecificScreenCollection('Home Screen', 'Page').config).not.toEqual({});
});

test('where no settings come, an Arabic shopper reads Arabic all the same', async () => {
  await LANGUAGE.set('ar');
  await DEVICE_LANGUAGE.set('en');
  jest.replaceProperty(localisation, 'isRightToLeft', true);
  faults.set({ service: '*', kind: 'down' });
  const opening = openShop();
  await jest.advanceTimersByTimeAsync(15_000);
  await opening;
  const { buttonLabel } = readTexts('My Cart', 'MY_CART_CHECKOUT', { buttonLabel: 'CHECKOUT' });
  expect(buttonLabel).toBe('إتمام الشراء');
});
