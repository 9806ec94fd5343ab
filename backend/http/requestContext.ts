import { countryList } from '#/core/constants/countries';

import type { Shop } from '../shop/state';
import type { Country, Language } from '../shop/types';

/** Request data that all services need. */
export interface RequestContext {
  shop: Shop;
  request: Request;
  /** Origin of this backend, for the URLs of images and pages. */
  origin: string;
  country: Country;
  language: Language;
  /** The bearer token, empty for guests. */
  bearer: string;
}

export function createRequestContext(shop: Shop, request: Request): RequestContext {
  const { origin, searchParams } = new URL(request.url);
  const getParam = (name: string) =>
    (request.headers.get(name) ?? searchParams.get(name) ?? '').toLowerCase();

  return {
    shop,
    request,
    origin,
    country: countries.find((country) => country === getParam('country')) ?? 'ae',
    language: (getParam('language') || getParam('accept-language')) === 'ar' ? 'ar' : 'en',
    bearer: request.headers.get('authorization')?.replace(/^Bearer\s*/i, '') ?? '',
  };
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

/** Image URLs omit "https:", but keep "http:" for local development. */
export const protocolRelativeUrl = ({ origin }: RequestContext, path: string) =>
  origin.replace(/^https:/, '') + path;

export const countries: Country[] = countryList.map(({ isoCode }) => isoCode);
