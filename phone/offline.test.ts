import { testBackend } from '../backend/testing';
import { press, findText, start } from './app';

testBackend();

let setNetworkState = (_state: object) => {};

jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: {
    addEventListener(listener: typeof setNetworkState) {
      setNetworkState = listener;
      listener({ isConnected: false });
      return () => {};
    },
    refresh: async () => {},
  },
}));

test('a first launch offline shows an error, and continues once connected', async () => {
  const { fetch } = globalThis;
  globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'));
  await start();
  await findText('No Internet connection');

  globalThis.fetch = fetch;
  // As Android reports some VPNs.
  setNetworkState({ isConnected: true, isInternetReachable: false });
  await press('UAE');
  await findText('Shop by category');
  await press('Cart');
  await findText(/cart is empty/);
});
