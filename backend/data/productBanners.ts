export interface ProductBanner {
  banner: string;
  /** What the app opens; without it the link is a page of the web site. */
  mode?: 'plp' | 'pdp' | 'landingpage' | 'home';
  link: string;
}

/** Banners that stand one below the other on the pages of a kind. */
export const productBanners: Record<string, ProductBanner[]> = {
  bed: [
    { banner: 'better-sleep', mode: 'landingpage', link: 'better-sleep' },
    { banner: 'free-assembly', mode: 'plp', link: 'furniture/bedroom' },
  ],
  sofa: [{ banner: 'stores', link: 'stores' }],
  'dining-table': [{ banner: 'gift-card', mode: 'pdp', link: 'velmora-home-gift-card-gold-90110' }],
  desk: [{ banner: 'next-day', mode: 'home', link: '' }],
};
