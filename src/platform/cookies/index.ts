import manager from '@preeternal/react-native-cookie-manager';

import type { Cookies } from './types';

export const cookies: Cookies = {
  async set(url, { name, value }) {
    const cookie = { name, value, path: '/', secure: url.startsWith('https:') };
    // On iOS, web views don’t share cookies with the app’s requests.
    await manager.set(url, cookie, { iosCookieStore: 'webKit' });
  },

  clearAll: async () => void (await manager.clearAllStores()),
};
