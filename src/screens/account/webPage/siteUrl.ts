import { env } from '#/core/config/env';
import { targetToNewUrl } from '#/core/config/webSite';
import { store } from '#/core/store';

/** The URL of a page of the retailer’s website, in the current country and language. */
export function getSiteUrl(path: string) {
  const { country, language } = store.getState().auth;
  return targetToNewUrl({ relativeUrl: `/${path}`, country, language });
}

/** Whether a URL belongs to the retailer’s website. The customer is only signed in there. */
export function isSiteUrl(url: string): boolean {
  try {
    return new URL(url).origin === new URL(env.BASE_URL).origin;
  } catch {
    return false;
  }
}
