import type { Country } from '../shop/types';

export interface ProductBanner {
  banner: string;
  /** The screen to open in the app. If missing, `link` is a web page. */
  mode?: 'plp' | 'pdp' | 'landingpage' | 'home';
  link: string;
  /** Only shown in this country. */
  country?: Country;
}

const nextDay: ProductBanner = {
  banner: 'next-day',
  mode: 'plp',
  link: 'decor/lighting',
  country: 'ae',
};

/** Banners on product pages, by the kind of product. */
export const productBanners: Record<string, ProductBanner[]> = {
  bed: [
    { banner: 'better-sleep', mode: 'landingpage', link: 'better-sleep' },
    { banner: 'free-assembly', mode: 'plp', link: 'furniture/bedroom' },
  ],
  sofa: [{ banner: 'stores', link: 'stores' }],
  'dining-table': [{ banner: 'gift-card', mode: 'pdp', link: 'velmora-home-gift-card-gold-90110' }],
  'floor-lamp': [nextDay],
  'table-lamp': [nextDay],
  'pendant-lamp': [nextDay],
};
