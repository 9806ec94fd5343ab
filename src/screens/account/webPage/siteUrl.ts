import { env } from '#/core/config/env';
import { targetToNewUrl } from '#/core/config/webSite';
import { store } from '#/core/store';

/** A page of the retailer's web site in the shopper's country and language. */
export function getSiteUrl(path: string) {
  const { country, language } = store.getState().auth;
  return targetToNewUrl({ relativeUrl: `/${path}`, country, language });
}

/** Whether the page is the retailer's: only there the customer is signed in. */
export const isSiteUrl = (address: string) =>
  URL.canParse(address) && new URL(address).origin === new URL(env.BASE_URL).origin;
