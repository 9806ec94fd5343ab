import { buildSettings } from '#/platform/buildSettings';

import { isAppLink, isExternalAppLink, isWebPage } from './schemes';

export { isWebPage, toAppLink } from './schemes';

/** Paths on the retailer’s site start with a country and a language. */
const storefrontPath = /^\/[a-z]{2}\/(en|ar)(\/|$)/;

const isStorefrontUrl = (url: string) =>
  storefrontPath.test(new URL(url).pathname) || url.startsWith(buildSettings.ATTRIBUTION_LINK_URL);

const listeners = new Set<(link: string) => void>();

export const links = {
  /** Ignores the app’s own URLs, which the navigation handles. */
  async getInitialLink() {
    // `location` may have changed since the page was loaded.
    const [page] = performance.getEntriesByType('navigation');
    return page && isStorefrontUrl(page.name) ? page.name : null;
  },

  /** In browsers, deep links only come from `open`. */
  addListener(onLink: (link: string) => void) {
    listeners.add(onLink);
    return () => void listeners.delete(onLink);
  },

  async open(link: string) {
    if (isAppLink(link)) for (const listener of listeners) listener(link);
    else if (isWebPage(link)) window.open(link, '_blank', 'noopener');
    else if (isExternalAppLink(link)) window.location.href = link;
    else return false;
    return true;
  },
};
