import type { Cookies } from './types';

/** Browsers only give access to cookies of the same origin. */
export const cookies: Cookies = {
  async set(url, { name, value }) {
    if (new URL(url).origin !== window.location.origin) return;
    const secure = url.startsWith('https:') ? '; secure' : '';
    document.cookie = `${name}=${encodeURIComponent(value)}; path=/; samesite=lax${secure}`;
  },

  async clearAll() {
    for (const cookie of document.cookie.split(';')) {
      const [name] = cookie.split('=');
      document.cookie = `${name}=; path=/; max-age=0`;
    }
  },
};
