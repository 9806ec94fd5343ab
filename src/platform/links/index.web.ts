const toShop = /^\/(ae|bh|qa|om)\/(en|ar)(\/|$)/;
const { href, pathname } = window.location;

export const links = {
  /** The web site's own addresses; all others only say where in the app the shopper was. */
  launchLink: async () => (toShop.test(pathname) ? href : null),

  /** A page hears of no other links. */
  watch: (_onLink: (link: string) => void) => () => {},

  async open(link: string) {
    if (/^https?:/.test(link)) window.open(link, '_blank', 'noopener');
    else window.location.href = link;
    return true;
  },
};
