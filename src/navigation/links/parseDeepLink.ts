import { env } from '#/core/config/env';
import { countryList } from '#/core/constants/countries';
import { LANDED_VIA_DEEPLINK, LANDED_VIA_UNIVERSAL_LINK } from '#/core/constants/links';
import { cleanLink } from '#/core/links';

export interface DeepLinkParts {
  /** The path with its query, which the editors' rules are tested on. */
  subLink: string;
  /** What follows the country and the language. */
  urlKey: string;
  via: string;
}

/** Takes a link from outside apart. What it opens is told by `destination.ts`. */
export function parseDeepLink(link: string): DeepLinkParts {
  const isFromAdvert = startsWithUrl(env.ATTRIBUTION_LINK_URL, link);
  const path =
    /^https?:\/\/[^/?]+\/?(.*)/.exec(link) ?? /\.com\/(.*)/.exec(link) ?? /:\/\/(.*)/.exec(link);
  const whole = cleanLink(`/${path?.[1] ?? ''}`);
  // The query of an advert is the attribution service's own.
  const subLink = isFromAdvert ? withoutQuery(whole) : whole;
  return {
    subLink,
    urlKey: subLink.slice(shopIn(subLink).length),
    via: /^https?:/.test(link) && !isFromAdvert ? LANDED_VIA_UNIVERSAL_LINK : LANDED_VIA_DEEPLINK,
  };
}

/** Whether a link names a country's shop; it need not be the shopper's own. */
export const isShopLink = (link: string) => shopIn(parseDeepLink(link).subLink) !== '';

export const startsWithUrl = (address: string, link: string) =>
  withoutScheme(link).startsWith(withoutScheme(address));

export const withoutQuery = (link: string) => link.split('?')[0] ?? '';

const countries = countryList.map(({ isoCode }) => isoCode).join('|');
const toShop = new RegExp(`^[^?]*?/(${countries})/(en|ar)(?=[/?]|$)`);
const shopIn = (subLink: string) => toShop.exec(subLink)?.[0] ?? '';

const withoutScheme = (address: string) => address.replace(/^https?:/, '');
