import { env } from '#/core/config/env';
import { countryList } from '#/core/constants/countries';
import { LANDED_VIA_DEEPLINK, LANDED_VIA_UNIVERSAL_LINK } from '#/core/constants/links';
import { cleanLink } from '#/core/links';

export interface DeepLinkParts {
  /** The path with its query, which is matched against the delivered rules. */
  subLink: string;
  /** The part after country and language. */
  urlKey: string;
  via: string;
}

/** Splits a link into its parts. `getLinkTarget` determines what it opens. */
export function parseDeepLink(link: string): DeepLinkParts {
  const isFromAd = startsWithUrl(env.ATTRIBUTION_LINK_URL, link);
  const path =
    /^https?:\/\/[^/?]+\/?(.*)/.exec(link) ?? /\.com\/(.*)/.exec(link) ?? /:\/\/(.*)/.exec(link);
  const fullPath = `/${path?.[1] ?? ''}`.replace(/#.*/, '');
  // The query of an ad link is for the attribution service.
  const subLink = isFromAd ? withoutQuery(fullPath) : fullPath;
  const cleanSubLink = cleanLink(subLink);
  return {
    subLink,
    urlKey: cleanSubLink.slice(getShopPrefix(cleanSubLink).length),
    via: /^https?:/.test(link) && !isFromAd ? LANDED_VIA_UNIVERSAL_LINK : LANDED_VIA_DEEPLINK,
  };
}

/** Whether a link contains a store country, which may differ from the customer’s. */
export const isShopLink = (link: string) => getShopPrefix(parseDeepLink(link).subLink) !== '';

export const startsWithUrl = (address: string, link: string) =>
  withoutScheme(link).startsWith(withoutScheme(address));

export const withoutQuery = (link: string) => link.split('?')[0] ?? '';

const countries = countryList.map(({ isoCode }) => isoCode).join('|');
const shopPrefix = new RegExp(`^[^?]*?/(${countries})/(en|ar)(?=[/?]|$)`);
const getShopPrefix = (subLink: string) => shopPrefix.exec(subLink)?.[0] ?? '';

const withoutScheme = (address: string) => address.replace(/^https?:/, '');
