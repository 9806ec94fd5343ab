/** Mocks native modules. The JavaScript of the app and its dependencies runs unchanged. */

import { TextDecoder } from 'node:util';

import { NativeModules } from 'react-native';

// The app logs how long each product list takes.
jest.spyOn(console, 'info').mockImplementation();

jest.mock('expo-constants', () => ({
  __esModule: true,
  default: {
    expoConfig: {
      version: require('./package.json').version,
      extra: { settings: { ...require('./settings.json'), BACKEND_URL: 'http://shop.test' } },
    },
  },
}));

const mockStorage = require('@react-native-async-storage/async-storage/jest/async-storage-mock');
jest.mock('@react-native-async-storage/async-storage', () => mockStorage);

jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: {
    addEventListener(listener: (state: object) => void) {
      listener({ isConnected: true, isInternetReachable: true });
      return () => {};
    },
  },
}));

// Lists without a height don’t load more items.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ width: 400, height: 900 }),
}));

/** Videos end immediately. */
jest.mock('expo-video/build/ExpoVideo', () => {
  const { VideoPlayer, ...video } = jest.requireActual('expo-video/mocks/ExpoVideo');
  VideoPlayer.prototype.play = function play() {
    setTimeout(() => this.emit('playToEnd'));
  };
  return { __esModule: true, default: { ...video, VideoPlayer } };
});

const { modules } = globalThis.expo;

const secrets = new Map<string, string>();

Object.assign(modules, {
  ExpoApplication: {
    nativeApplicationVersion: require('./package.json').version,
    nativeBuildVersion: '1',
    androidId: 'test-device',
    getIosIdForVendorAsync: async () => 'test-device',
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  },
  ExpoTrackingTransparency: {
    getPermissionsAsync: async () => ({ status: 'granted' }),
    requestPermissionsAsync: async () => ({ status: 'granted' }),
  },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoNotificationsHandlerModule: {},
  // Android only.
  ExpoTopicSubscriptionModule: {},
  ExpoNotificationChannelManager: {},
  ExpoNotificationChannelGroupManager: {},
});

let isRTL = false;

Object.assign(NativeModules, {
  CookieManager: { clearAllStores: async () => {} },
  I18nManager: {
    getConstants: () => ({ isRTL, doLeftAndRightSwapInRTL: true }),
    allowRTL() {},
    forceRTL: (forced: boolean) => void (isRTL = forced),
  },
  RNCWebViewModule: {},
  RNMapsAirModule: {},
});

// Packages disable features in Expo Go.
delete NativeModules.NativeUnimoduleProxy.exportedMethods.ExpoGo;

// The React Native polyfill only supports UTF-8, but the local backend runs in the same process and
// decodes font files.
Object.defineProperty(globalThis, 'TextDecoder', { value: TextDecoder, writable: true });
