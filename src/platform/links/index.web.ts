import Constants from 'expo-constants';

const toShop = /^\/(ae|bh|qa|om)\/(en|ar)(\/|$)/;

const listeners = new Set<(link: string) => void>();
const ownSchemes = [Constants.expoConfig?.scheme ?? []].flat();

export const links = {
  /**
   * Gives addresses of the web site only. The app's own addresses just tell which screen was open.
   */
  async launchLink() {
    // The address bar has changed with the screens: this is the address that was loaded.
    const [page] = performance.getEntriesByType('navigation');
    return page && toShop.test(new URL(page.name).pathname) ? page.name : null;
  },

  /** In a browser, links reach the app only through `open`, from the pages that it shows. */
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
