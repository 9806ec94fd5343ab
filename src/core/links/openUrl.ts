import { INAPP_BROWSER_DEFAULT_OPTIONS } from '#/core/constants/inAppBrowser';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { browser } from '#/platform/browser';
import { isWebPage, links } from '#/platform/links';

/** Replaces the `{country}` and `{language}` placeholders in a URL. */
export function localizeUrl(url: string) {
  const { country, language } = store.getState().auth;
  return url.replaceAll('{country}', country).replaceAll('{language}', language);
}

/**
 * Opens a website in the in-app browser, and other links, such as phone numbers, in their own app.
 * Resolves to false if that fails.
 */
export async function openUrl(link: string): Promise<boolean> {
  const url = localizeUrl(link);
  try {
    if (isWebPage(url)) await browser.open(url, INAPP_BROWSER_DEFAULT_OPTIONS);
    else if (!(await links.open(url))) throw new Error('No app can open this URL');
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}
