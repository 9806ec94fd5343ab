import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import { bannerPath } from '../../data/banners';
import type { CatalogueProduct } from '../../data/products';
import { withoutScheme } from '../../frame/call';
import type { Call } from '../../frame/call';
import type { Wire } from '../../frame/graphql';
import { flashSale } from '../../shop/catalogue/offers';
import { couponsIn } from '../../shop/cart/coupons';
import { HOUR } from '../../shop/days';

/** Coupons that can be copied from the product's page. */
export function bannersOf(product: CatalogueProduct, call: Call): Wire<Types, 'PdpBanner'>[] {
  if (product.kind === 'gift-card') return [];
  const { country, language } = call;

  return [
    {
      isSlider: true,
      media: couponsIn(country)
        .filter(({ code }) => code)
        .map(({ id, code, title, description, terms }) => ({
          appLink: { isInternal: true, targetMode: 'popup', targetLink: '' },
          imgAppUrl: withoutScheme(call, bannerPath(`coupon-${id}`, 'wide', language)),
          couponCode: code,
          promoTitle: title[language],
          shortDescription: description[language],
          promoDescription: terms.map((term) => term[language]).join('#'),
        })),
    },
  ];
}

/** A picture that shows only while the flash sale runs. */
export function timedBanner({ highlight }: CatalogueProduct, call: Call): Record<string, string> {
  if (!highlight.flash) return {};
  const { startDate, endDate } = flashSale(call.shop);
  const { country, language } = call;
  return {
    [`pdp_banner_link_mob_${country}`]: withoutScheme(
      call,
      `${bannerPath('flash-sale', 'strip', language)}|height:120`,
    ),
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
