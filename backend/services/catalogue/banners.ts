/*
 * Assembles the promotional banners of a product page. The regular ones form a list with a coupon
 * slider first and the banners for the product's kind second. The flash sale strip takes another
 * route: it is returned as attributes with the country in their names, to be merged with the
 * product's other attributes. Paths, texts and links depend on the language and country of the
 * request.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import { bannerPath, bannerHeadlines } from '../../data/banners';
import { pageIdFor } from '../../data/pages/pageIds';
import { productBanners } from '../../data/productBanners';
import type { ProductBanner } from '../../data/productBanners';
import type { CatalogueProduct } from '../../data/products';
import { protocolRelativeUrl, websiteUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { publicCouponsIn } from '../../shop/cart/coupons';
import { flashSale } from '../../shop/catalogue/flashSale';
import { HOUR } from '../../shop/days';

type Banners = SchemaType<Types, 'PdpBanner'>;

/** A carousel of coupons, followed by the banners for this kind of product. */
export function bannersOf({ kind }: CatalogueProduct, context: RequestContext): Banners[] {
  if (kind === 'gift-card') return [];
  // Both entries are present even when their media lists are empty. A banner without a country
  // takes the request's country as its default and so passes the filter everywhere.
  return [
    { isSlider: true, media: coupons(context) },
    {
      isSlider: false,
      media: (productBanners[kind] ?? [])
        .filter(({ country = context.country }) => country === context.country)
        .map((banner) => toBanner(banner, context)),
    },
  ];
}

/**
 * Coupons without a code are left out, since the slide carries a code. The terms are joined into
 * one string with '#' between them.
 */
const coupons = (context: RequestContext) =>
  publicCouponsIn(context.country)
    .filter(({ code }) => code)
    .map(({ id, code, title, description, terms }) => ({
      appLink: { isInternal: true, targetMode: 'popup', targetLink: '' },
      imgAppUrl: context.origin + bannerPath(`coupon-${id}`, 'wide', context.language),
      couponCode: code,
      promoTitle: title[context.language],
      shortDescription: description[context.language],
      promoDescription: terms.map((term) => term[context.language]).join('#'),
    }));

const toBanner = ({ banner, mode, link }: ProductBanner, context: RequestContext) => ({
  imgAppUrl: context.origin + bannerPath(banner, 'wide', context.language),
  promoTitle: bannerHeadlines[banner]?.[context.language],
  appLink: {
    isInternal: Boolean(mode),
    targetMode: mode,
    targetLink: linkOf(mode, link, context),
  },
});

/**
 * The mode decides what the link means. Without a mode it is a website path and becomes a full
 * URL; for 'landingpage' it is resolved to the page ID of the country; for other modes it passes
 * through untouched.
 */
function linkOf(mode: ProductBanner['mode'], link: string, context: RequestContext) {
  if (!mode) return websiteUrl(context, link);
  return mode === 'landingpage' ? pageIdFor(link, context.country) : link;
}

/** A banner shown only during the flash sale. */
export function flashSaleBannerOf(
  { highlight }: CatalogueProduct,
  context: RequestContext,
): Record<string, string> {
  // An empty object lets the caller spread the result without a check.
  if (!highlight.banner) return {};
  const { startDate, endDate } = flashSale(context.shop);
  const { country, language } = context;
  const path = bannerPath(highlight.banner, 'strip', language);
  return {
    [`pdp_banner_link_mob_${country}`]: protocolRelativeUrl(context, `${path}|height:120`),
    [`pdp_banner_start_${country}`]: inGulfTime(startDate),
    [`pdp_banner_end_${country}`]: inGulfTime(endDate),
  };
}

/** Format: "MM/DD/YYYY HH:mm:ss". */
function inGulfTime(date: string): string {
  // Shifting the instant by four hours and then reading it as UTC yields Gulf wall-clock time
  // without depending on the server's time zone. For example, 21:30 UTC becomes 01:30 on the next
  // day, and the date part moves along with it.
  const [day = '', time = ''] = new Date(Date.parse(date) + 4 * HOUR).toISOString().split('T');
  const [year, month, dayOfMonth] = day.split('-');
  // The first eight characters of the time are HH:mm:ss; the cut removes the milliseconds and the
  // Z.
  return `${month}/${dayOfMonth}/${year} ${time.slice(0, 8)}`;
}
