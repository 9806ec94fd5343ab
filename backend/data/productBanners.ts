export interface ProductBanner {
  banner: string;
  /** The screen to open in the app. If missing, `link` is a web page. */
  mode?: 'plp' | 'pdp' | 'landingpage' | 'home';
  link: string;
}

/** Banners on product pages, by the kind of product. */
export const productBanners: Record<string, ProductBanner[]> = {
  bed: [
    { banner: 'better-sleep', mode: 'landingpage', link: 'better-sleep' },
    { banner: 'free-assembly', mode: 'plp', link: 'furniture/bedroom' },
  ],
  sofa: [{ banner: 'stores', link: 'stores' }],
  'dining-table': [{ banner: 'gift-card', mode: 'pdp', link: 'velmora-home-gift-card-gold-90110' }],
  desk: [{ banner: 'next-day', mode: 'home', link: '' }],
};
