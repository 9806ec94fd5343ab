import manager from '@preeternal/react-native-cookie-manager';

import type { Cookies } from './types';

export const cookies: Cookies = {
  async set(address, { name, value }) {
    const cookie = { name, value, path: '/', secure: address.startsWith('https:') };
    // iOS shows pages with cookies of their own, apart from those of the app's requests.
    await manager.set(address, cookie, { iosCookieStore: 'webKit' });
  },

  clearAll: async () => void (await manager.clearAllStores()),
};
