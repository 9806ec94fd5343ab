import Constants from 'expo-constants';

const toShop = /^\/(ae|bh|qa|om)\/(en|ar)(\/|$)/;

const listeners = new Set<(link: string) => void>();
const ownSchemes = [Constants.expoConfig?.scheme ?? []].flat();

export const links = {
  /** The web site's own addresses; all others only say where in the app the shopper was. */
  async launchLink() {
    // What the page was loaded from: the address has moved on with the shopper.
    const [page] = performance.getEntriesByType('navigation');
    return page && toShop.test(new URL(page.name).pathname) ? page.name : null;
  },

  /** Links to the app on pages that it shows itself: a browser brings no others. */
  watch(onLink: (link: string) => void) {
    listeners.add(onLink);
    return () => void listeners.delete(onLink);
  },

  canOpen: async (link: string) => URL.canParse(link),

  async open(link: string) {
    if (ownSchemes.some((scheme) => link.startsWith(`${scheme}:`))) {
      for (const tell of listeners) tell(link);
    } else if (/^https?:/.test(link)) {
      window.open(link, '_blank', 'noopener');
    } else {
      window.location.href = link;
    }
    return true;
  },
};
