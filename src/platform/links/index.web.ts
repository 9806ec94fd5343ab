import { isPaymentReturn } from './paymentReturn';
import { isAppLink, isExternalAppLink, isWebPage } from './schemes';

export { isPaymentReturn } from './paymentReturn';
export { isWebPage, toAppLink } from './schemes';

const isAppPage = (url: string) => /^\/(shop\/|$)/.test(new URL(url).pathname);

const listeners = new Set<(link: string) => void>();

export const links = {
  /** Ignores the app’s own URLs, which the navigation handles, and returns from a payment. */
  async getInitialLink() {
    // `location` may have changed since the page was loaded.
    const [page] = performance.getEntriesByType('navigation');
    return page && !isAppPage(page.name) && !isPaymentReturn(page.name) ? page.name : null;
  },

  /** In browsers, deep links only come from `open`. */
  addListener(onLink: (link: string) => void) {
    listeners.add(onLink);
    return () => void listeners.delete(onLink);
  },

  async open(link: string) {
    if (isAppLink(link)) for (const listener of listeners) listener(link);
    else if (isWebPage(link)) window.open(link, '_blank', 'noopener');
    // Only apps on iOS support `telprompt:`.
    else if (isExternalAppLink(link)) window.location.href = link.replace('telprompt:', 'tel:');
    else return false;
    return true;
  },
};
