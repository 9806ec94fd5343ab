import { testBackend } from '../backend/testing';
import { press, findText, start, waitFor } from './app';

testBackend();

const openedPages: { browserPackage?: string }[] = [];

Object.assign(globalThis.expo.modules, {
  ExpoWebBrowser: {
    getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ['a.browser'] }),
    async openBrowserAsync(url: string, options: object) {
      openedPages.push(options);
      if (!url.includes('/identity/')) return { type: 'opened' };
      const redirectUrl = await submitIdentityForm(url);
      const { Linking } = require('react-native');
      for (const [, listener] of Linking.addEventListener.mock.calls)
        listener({ url: redirectUrl });
      return { type: 'opened' };
    },
    openAuthSessionAsync: async (url: string) => ({
      type: 'success',
      url: await submitIdentityForm(url),
    }),
  },
});

/** Submits the form of the identity provider, and returns the redirect. */
async function submitIdentityForm(url: string) {
  const body = new URLSearchParams({
    email: 'layla@example.com',
    firstName: 'Layla',
    lastName: 'H',
  });
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  const response = await fetch(url, { method: 'POST', body: body.toString(), headers });
  return response.headers.get('location');
}

test('a customer signs in with Google', async () => {
  await start();
  await press('UAE');
  await press('Me');
  await press(/sign in/i);
  await press('Terms of Use');
  await waitFor(() => expect(openedPages).toHaveLength(1));
  await press(/google/i);
  await findText(/Layla/);
  // Without a browser package, Android would open the retailer’s links in the app.
  const isAndroid = require('react-native').Platform.OS === 'android';
  const browserPackages = openedPages.map(({ browserPackage }) => browserPackage);
  expect(browserPackages).toEqual(isAndroid ? ['a.browser', 'a.browser'] : [undefined]);
});
