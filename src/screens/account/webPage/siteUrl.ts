import { env } from '#/core/config/env';
import { targetToNewUrl } from '#/core/config/webSite';
import { store } from '#/core/store';

/** The URL of a page of the retailer’s website, in the current country and language. */
export function getSiteUrl(path: string) {
  const { country, language } = store.getState().auth;
  return targetToNewUrl({ relativeUrl: `/${path}`, country, language });
}

/** Whether a URL is one of the retailer’s pages. The customer is only signed in there. */
export const isSiteUrl = (url: string) => parseUrl(url)?.href.startsWith(BASE_URL) ?? false;

/** Whether a URL belongs to the app’s own website, which has the same origin as the retailer’s pages. */
export const isShopUrl = (url: string) =>
  parseUrl(url)?.origin === new URL(BASE_URL).origin && !isSiteUrl(url);

const { href: BASE_URL } = new URL(env.BASE_URL);

function parseUrl(url: string) {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}
