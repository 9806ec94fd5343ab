import { countryList } from '#/core/constants/countries';

import type { Shop } from '../shop/state';
import type { Country, Language } from '../shop/types';

/** Request data that all services need. */
export interface RequestContext {
  shop: Shop;
  request: Request;
  /** Origin of this backend, for the URLs of images and pages. */
  origin: string;
  /** Origin of the app’s website, which payment providers return to. */
  websiteOrigin: string;
  country: Country;
  language: Language;
  /** The bearer token, empty for guests. */
  bearer: string;
}

export function createRequestContext(shop: Shop, request: Request): RequestContext {
  const { searchParams } = new URL(request.url);
  const origin = getOrigin(request);
  const getParam = (name: string) =>
    (request.headers.get(name) ?? searchParams.get(name) ?? '').toLowerCase();

  return {
    shop,
    request,
    origin,
    websiteOrigin: getWebsiteOrigin(request) ?? origin,
    country: countries.find((country) => country === getParam('country')) ?? 'ae',
    language: (getParam('language') || getParam('accept-language')) === 'ar' ? 'ar' : 'en',
    bearer: request.headers.get('authorization')?.replace(/^Bearer\s*/i, '') ?? '',
  };
}

function getOrigin({ url, headers }: Request) {
  const { protocol, host } = new URL(url);
  // A reverse proxy receives HTTPS requests and forwards them as HTTP.
  return `${headers.get('x-forwarded-proto') ?? protocol.slice(0, -1)}://${host}`;
}

/** Only browsers report where a request was sent from. */
function getWebsiteOrigin({ headers }: Request) {
  const page = headers.get('origin') ?? headers.get('referer');
  return page && URL.canParse(page) ? new URL(page).origin : undefined;
}

/** Overrides the country and language from the headers. */
export function withLocale(
  context: RequestContext,
  { country, language }: { country?: string | null; language?: string | null },
): RequestContext {
  return {
    ...context,
    country: countries.find((each) => each === country?.toLowerCase()) ?? context.country,
    language: language ? (language === 'ar' ? 'ar' : 'en') : context.language,
  };
}

/** A page of the retailer’s website. */
export const websiteUrl = (
  { websiteOrigin, country, language }: RequestContext,
  page: string,
): string => `${websiteOrigin}/web/${country}/${language}/${page}`;

/** Image URLs omit "https:", but keep "http:" for local development. */
export const protocolRelativeUrl = ({ origin }: RequestContext, path: string) =>
  origin.replace(/^https:/, '') + path;

export const countries: Country[] = countryList.map(({ isoCode }) => isoCode);
