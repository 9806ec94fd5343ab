import { waitForForeground, assertWebUrl } from './waitForForeground';
import type { Browser } from './types';

export const browser: Browser = {
  async open(address) {
    assertWebUrl(address);
    const tab = window.open();
    if (!tab) {
      // Browsers refuse a new tab unless the shopper has just tapped: the page then opens in this
      // one.
      window.location.assign(address);
      return new Promise(() => {});
    }
    tab.opener = null;
    tab.location.replace(address);
    let timer: ReturnType<typeof setInterval> | undefined;
    const closing = new Promise<void>((resolve) => {
      timer = setInterval(() => tab.closed && resolve(), 300);
    });
    await Promise.race([waitForForeground(), closing]);
    clearInterval(timer);
  },
};
