/** What a phone provides, held in memory: everything above `#/platform` runs as it is. */

jest.mock('expo-constants', () => ({
  __esModule: true,
  default: {
    expoConfig: {
      version: '3.2.0',
      extra: { settings: { ...require('./settings.json'), BACKEND_URL: 'http://shop.test' } },
    },
  },
}));

jest.mock('expo-application', () => ({
  nativeApplicationVersion: '3.2.0',
  nativeBuildVersion: '1',
  getAndroidId: () => 'test-device',
  getIosIdForVendorAsync: async () => 'test-device',
}));

jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageCode: 'en', regionCode: 'AE' }],
}));

jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => values.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void values.set(key, value),
    deleteItemAsync: async (key: string) => void values.delete(key),
  };
});

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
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

jest.mock('#/platform/launchImage', () => ({ launchImage: { keep() {}, hide() {} } }));
jest.mock('#/platform/video', () => ({ Video: () => null }));
jest.mock('#/platform/webView', () => ({ WebView: () => null }));
jest.mock('#/platform/map', () => ({ Map: () => null, opensOnChoice: true }));
jest.mock('#/platform/cookies', () => ({ cookies: { clearAll() {} } }));

jest.mock('#/platform/notifications', () => ({
  notifications: { register: async () => undefined, watchTaps: () => () => {} },
}));

// Tests look at what the app would report in `collect.mock.calls`.
jest.mock('#/platform/collector', () => ({ collect: jest.fn() }));

jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
