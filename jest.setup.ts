/** What the native side of a phone answers: the scripts of the app and its packages run as they are. */

import { TextDecoder } from 'node:util';

import { NativeModules } from 'react-native';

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
    addEventListener(tell: (state: object) => void) {
      tell({ isConnected: true, isInternetReachable: true });
      return () => {};
    },
  },
}));

const { modules, SharedObject } = globalThis.expo;

/** Films are over at once. */
class VideoPlayer extends SharedObject<{ playToEnd: () => void }> {
  play() {
    setTimeout(() => this.emit('playToEnd'));
  }
  pause() {}
  replay() {}
  replace() {}
  async replaceAsync() {}
}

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
  ExpoVideo: { VideoPlayer },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => null,
    addListener() {},
    removeListeners() {},
  },
  // These three exist on Android alone.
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

// The app is a build of its own: packages do less in Expo Go, or nothing.
delete NativeModules.NativeUnimoduleProxy.exportedMethods.ExpoGo;

// That of a phone reads UTF-8 alone; the local shop, which runs beside the app, reads font files.
Object.defineProperty(globalThis, 'TextDecoder', { value: TextDecoder, writable: true });
