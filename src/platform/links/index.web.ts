import { buildSettings } from '#/platform/buildSettings';

import { isAppLink, isExternalAppLink, isWebPage } from './schemes';

export { isWebPage } from './schemes';

/** The web site has a part for each country and language. */
const toShop = /^\/[a-z]{2}\/(en|ar)(\/|$)/;

const leadsToShop = (address: string) =>
  toShop.test(new URL(address).pathname) || address.startsWith(buildSettings.ATTRIBUTION_LINK_URL);

const listeners = new Set<(link: string) => void>();

export const links = {
  /**
   * Gives addresses of the web site and of adverts only. The app's own addresses just tell which
   * screen was open.
   */
  async getInitialLink() {
    // The address bar has changed with the screens: this is the address that was loaded.
    const [page] = performance.getEntriesByType('navigation');
    return page && leadsToShop(page.name) ? page.name : null;
  },

  /** In a browser, links reach the app only through `open`, from the pages that it shows. */
  watch(onLink: (link: string) => void) {
    listeners.add(onLink);
    return () => void listeners.delete(onLink);
  },

  async open(link: string) {
    if (isAppLink(link)) for (const tell of listeners) tell(link);
    else if (isWebPage(link)) window.open(link, '_blank', 'noopener');
    else if (isExternalAppLink(link)) window.location.href = link;
    else return false;
    return true;
  },
};
