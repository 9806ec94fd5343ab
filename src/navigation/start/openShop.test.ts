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
  // Startup leaves timers running. They advance in real time, and can be fast-forwarded.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate'] });
  resetTo.mockClear();
  localisation.region = 'ae';
  store.dispatch(setScreenSettings({ screensCollection: { items: [] } }));
  for (const key of [COUNTRY_CODE, LANGUAGE, SCREEN_SETTINGS]) await key.remove();
});

test.each([
  ['the stored country', 'bh/en/', 'om', 'App', 'bh'],
  ['the UAE on a phone with that region', null, 'ae', 'App', 'ae'],
  ['the country selection on any other phone', null, 'om', 'ChooseCountry', undefined],
  [
    'the country selection if the stored country is no longer supported',
    'kw/en/',
    'kw',
    'ChooseCountry',
    'kw/en/',
  ],
])('opens %s', async (_case, stored, region, screen, country) => {
  if (stored) await COUNTRY_CODE.set(stored);
  localisation.region = region;
  await openShop();
  expect(resetTo).toHaveBeenCalledWith(screen);
  expect(await COUNTRY_CODE.get()).toBe(country);
});

test('the guest cart can still be merged if the app restarts after signing in', async () => {
  await VL_ONLINE_GUEST_TOKEN.set('cart');
  await VL_ONLINE_AUTH_TOKEN.set('bearer');
  await openShop();
  expect(auth()).toMatchObject({ authToken: 'bearer', guestCartToMerge: 'cart', isGuest: false });
});

test('the persisted slice is restored and saved in the format of earlier versions', async () => {
  await PERSISTED_SLICES.set({ persistableData: '{"trackData":["home"]}' });
  await openShop();
  expect(store.getState().persistableData.trackData).toEqual(['home']);
  store.dispatch(setCartAnalyticsData(['home', 'sofas']));
  expect(await PERSISTED_SLICES.get()).toEqual({
    persistableData: '{"trackData":["home","sofas"]}',
  });
});

test('the app restarts if the layout direction doesn’t match the language', async () => {
  await LANGUAGE.set('ar');
  await openShop();
  expect(restart).toHaveBeenCalled();
  expect(resetTo).not.toHaveBeenCalled();
});

test.each([
  ['was selected in the app', 'en', 'ar'],
  ['the phone has been switched to since', 'ar', 'en'],
])('the app opens in the language that %s', async (_case, deviceBefore, language) => {
  await LANGUAGE.set('ar');
  await DEVICE_LANGUAGE.set(deviceBefore);
  await openShop();
  expect(auth().language).toBe(language);
});

test('if all services are down, the stored settings are applied to the current country', async () => {
  const limit = { useInheritedConfig: true, most: 5, countries: { bh: { most: 3 } } };
  const component = { componentName: 'Page', componentData: {}, config: { limit } };
  const screen = { screenName: 'Home Screen', componentsCollection: { items: [component] } };
  const stored = { screensCollection: { items: [screen] }, country: 'ae', language: 'en' };
  await SCREEN_SETTINGS.set(stored);
  await COUNTRY_CODE.set('bh');
  faults.set({ service: '*', kind: 'down' });

  await openShop();
  expect(resetTo).toHaveBeenCalledWith('App');
  expect(getSpecificScreenCollection('Home Screen', 'Page').config.limit).toMatchObject({
    most: 3,
  });
});

test('without services or stored settings, the app opens after a timeout and loads the settings later', async () => {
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

test('without settings, the built-in texts are shown in Arabic', async () => {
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
