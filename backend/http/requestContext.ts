import type { Shop } from '../shop/state';
import type { Country, Language } from '../shop/types';

/** What every service may know of the call it answers. */
export interface RequestContext {
  shop: Shop;
  request: Request;
  /** Where this backend is reached, for the addresses of pictures and pages. */
  origin: string;
  country: Country;
  language: Language;
  /** The bearer token; empty for a guest. */
  bearer: string;
}

export function createRequestContext(shop: Shop, request: Request): RequestContext {
  const { origin, searchParams } = new URL(request.url);
  const told = (name: string) =>
    (request.headers.get(name) ?? searchParams.get(name) ?? '').toLowerCase();

  return {
    shop,
    request,
    origin,
    country: countries.find((country) => country === told('country')) ?? 'ae',
    language: (told('language') || told('accept-language')) === 'ar' ? 'ar' : 'en',
    bearer: request.headers.get('authorization')?.replace(/^Bearer\s*/i, '') ?? '',
  };
}

/** The call as it is meant where country and language come as arguments, not as headers. */
export function inStore(
  call: RequestContext,
  { country, language }: { country?: string | null; language?: string | null },
): RequestContext {
  return {
    ...call,
    country: countries.find((each) => each === country?.toLowerCase()) ?? call.country,
    language: language ? (language === 'ar' ? 'ar' : 'en') : call.language,
  };
}

/** Pictures travel without "https:"; a shop on plain http has to name its scheme. */
export const protocolRelativeUrl = ({ origin }: RequestContext, path: string) =>
  origin.replace(/^https:/, '') + path;

export const countries: Country[] = ['ae', 'bh', 'qa', 'om'];
