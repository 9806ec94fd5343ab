import type { Cookies } from './types';

/** A page can set and clear the cookies of its own site alone. */
export const cookies: Cookies = {
  async set(address, { name, value }) {
    if (new URL(address).origin !== window.location.origin) return;
    const secure = address.startsWith('https:') ? '; secure' : '';
    document.cookie = `${name}=${encodeURIComponent(value)}; path=/; samesite=lax${secure}`;
  },

  async clearAll() {
    for (const cookie of document.cookie.split(';')) {
      const [name] = cookie.split('=');
      document.cookie = `${name}=; path=/; max-age=0`;
    }
  },
};
