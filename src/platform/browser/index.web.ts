import { waitForForeground, assertWebUrl } from './waitForForeground';
import type { Browser } from './types';

export const browser: Browser = {
  async open(url) {
    assertWebUrl(url);
    // A web server that returns the app for this URL would open it again and again.
    if (url === performance.getEntriesByType('navigation')[0]?.name) return;
    const tab = window.open();
    if (!tab) {
      // Browsers block new tabs unless the customer has just tapped.
      window.location.assign(url);
      return new Promise(() => {});
    }
    tab.opener = null;
    tab.location.replace(url);
    // `tab.closed` is true while another site is open, because of `Cross-Origin-Opener-Policy`.
    await waitForForeground();
  },

  async close() {},
};
