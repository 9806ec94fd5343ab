import { INAPP_BROWSER_DEFAULT_OPTIONS } from '#/core/constants/inAppBrowser';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { browser } from '#/platform/browser';
import { isWebPage, links } from '#/platform/links';

/** One address does for all stores: editors leave places in it for the country and the language. */
export function localizeUrl(address: string) {
  const { country, language } = store.getState().auth;
  return address.replaceAll('{country}', country).replaceAll('{language}', language);
}

/**
 * Shows a web page over the app until the shopper comes back. Editors may write a telephone number
 * or the store in its place. Tells whether it could be opened.
 */
export async function openUrl(link: string): Promise<boolean> {
  const address = localizeUrl(link);
  try {
    if (isWebPage(address)) await browser.open(address, INAPP_BROWSER_DEFAULT_OPTIONS);
    else if (!(await links.open(address))) throw new Error('This address cannot be opened');
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}
