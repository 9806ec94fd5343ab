import { testBackend } from '../backend/testing';
import { press, findText, start } from './app';

testBackend();

let tell = (_state: object) => {};

jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: {
    addEventListener(listener: typeof tell) {
      tell = listener;
      listener({ isConnected: false, isInternetReachable: false });
      return () => {};
    },
    refresh: async () => {},
  },
}));

test('a first start without a connection says so, and goes on once there is one', async () => {
  const { fetch } = globalThis;
  globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'));
  await start();
  await findText('No Internet connection');

  globalThis.fetch = fetch;
  tell({ isConnected: true, isInternetReachable: true });
  await press('UAE');
  await findText('Shop by category');
});
