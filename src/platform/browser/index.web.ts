import { backInApp, expectWebAddress } from './backInApp';
import type { Browser } from './types';

export const browser: Browser = {
  async open(address) {
    expectWebAddress(address);
    const tab = window.open();
    if (!tab) {
      // Browsers refuse a new tab unless the shopper has just tapped: the page then opens in this
      // one.
      window.location.assign(address);
      return new Promise(() => {});
    }
    tab.opener = null;
    tab.location.replace(address);
    await Promise.race([backInApp(), closingOf(tab)]);
  },
};

const closingOf = (tab: Window) =>
  new Promise<void>((resolve) => {
    const timer = setInterval(() => {
      if (!tab.closed) return;
      clearInterval(timer);
      resolve();
    }, 300);
  });
