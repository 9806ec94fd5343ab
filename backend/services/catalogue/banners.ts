import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import { bannerPath, banners } from '../../data/banners';
import { pageIdFor } from '../../data/pages/pageIds';
import { productBanners } from '../../data/productBanners';
import type { ProductBanner } from '../../data/productBanners';
import type { CatalogueProduct } from '../../data/products';
import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { publicCouponsIn } from '../../shop/cart/coupons';
import { flashSale } from '../../shop/catalogue/flashSale';
import { HOUR } from '../../shop/days';

type Banners = SchemaType<Types, 'PdpBanner'>;

/** Coupons to swipe through, which can be copied, and the banners of the product's kind. */
export function bannersOf({ kind }: CatalogueProduct, call: RequestContext): Banners[] {
  if (kind === 'gift-card') return [];
  return [
    { isSlider: true, media: coupons(call) },
    { isSlider: false, media: (productBanners[kind] ?? []).map((each) => toBanner(each, call)) },
  ];
}

const coupons = (call: RequestContext) =>
  publicCouponsIn(call.country)
    .filter(({ code }) => code)
    .map(({ id, code, title, description, terms }) => ({
      appLink: { isInternal: true, targetMode: 'popup', targetLink: '' },
      imgAppUrl: call.origin + bannerPath(`coupon-${id}`, 'wide', call.language),
      couponCode: code,
      promoTitle: title[call.language],
      shortDescription: description[call.language],
      promoDescription: terms.map((term) => term[call.language]).join('#'),
    }));

const toBanner = ({ banner, mode, link }: ProductBanner, call: RequestContext) => ({
  imgAppUrl: call.origin + bannerPath(banner, 'wide', call.language),
  promoTitle: banners.find(({ name }) => name === banner)?.headline[call.language],
  appLink: {
    isInternal: Boolean(mode),
    targetMode: mode,
    targetLink: linkOf(mode, link, call),
  },
});

function linkOf(
  mode: ProductBanner['mode'],
  link: string,
  { origin, country, language }: RequestContext,
) {
  if (!mode) return `${origin}/web/${country}/${language}/${link}`;
  return mode === 'landingpage' ? pageIdFor(link, country) : link;
}

/** A picture that shows only while the flash sale runs. */
export function flashSaleBannerOf(
  { highlight }: CatalogueProduct,
  call: RequestContext,
): Record<string, string> {
  if (!highlight.banner) return {};
  const { startDate, endDate } = flashSale(call.shop);
  const { country, language } = call;
  const path = bannerPath(highlight.banner, 'strip', language);
  return {
    [`pdp_banner_link_mob_${country}`]: protocolRelativeUrl(call, `${path}|height:120`),
    [`pdp_banner_start_${country}`]: inGulfTime(startDate),
    [`pdp_banner_end_${country}`]: inGulfTime(endDate),
  };
}

/** "MM/DD/YYYY HH:mm:ss" */
function inGulfTime(date: string): string {
  const [day = '', time = ''] = new Date(Date.parse(date) + 4 * HOUR).toISOString().split('T');
  const [year, month, date_] = day.split('-');
  return `${month}/${date_}/${year} ${time.slice(0, 8)}`;
}
