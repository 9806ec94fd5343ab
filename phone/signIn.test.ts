import { testBackend } from '../backend/testing';
import { press, findText, start, waitFor } from './app';

testBackend();

const opened: { browserPackage?: string }[] = [];

Object.assign(globalThis.expo.modules, {
  ExpoWebBrowser: {
    getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ['a.browser'] }),
    async openBrowserAsync(address: string, options: object) {
      opened.push(options);
      if (!address.includes('/identity/')) return { type: 'opened' };
      const url = await identify(address);
      const { Linking } = require('react-native');
      for (const [, tell] of Linking.addEventListener.mock.calls) tell({ url });
      return { type: 'opened' };
    },
    openAuthSessionAsync: async (address: string) => ({
      type: 'success',
      url: await identify(address),
    }),
  },
});

/** Fills in the provider's page, and gives where it leads. */
async function identify(address: string) {
  const body = new URLSearchParams({
    email: 'layla@example.com',
    firstName: 'Layla',
    lastName: 'H',
  });
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  const answer = await fetch(address, { method: 'POST', body: body.toString(), headers });
  return answer.headers.get('location');
}

test('a customer signs in with an outside account', async () => {
  await start();
  await press('UAE');
  await press('Me');
  await press(/sign in/i);
  await press('Terms of Use');
  await waitFor(() => expect(opened).toHaveLength(1));
  await press(/google/i);
  await findText(/Layla/);
  // Without a name, Android gives pages of the retailer's site back to the app.
  const isAndroid = require('react-native').Platform.OS === 'android';
  const names = opened.map(({ browserPackage }) => browserPackage);
  expect(names).toEqual(isAndroid ? ['a.browser', 'a.browser'] : [undefined]);
});
