import { INAPP_BROWSER_DEFAULT_OPTIONS } from '#/core/constants/inAppBrowser';
import { logError } from '#/core/report';
import { browser } from '#/platform/browser';
import { isWebPage, links } from '#/platform/links';

/**
 * Shows a web page over the app until the shopper comes back. Editors may write a telephone number
 * or the store in its place. Tells whether it could be opened.
 */
export async function openPage(address: string): Promise<boolean> {
  try {
    if (isWebPage(address)) await browser.open(address, INAPP_BROWSER_DEFAULT_OPTIONS);
    else if (!(await links.open(address))) throw new Error('This address cannot be opened');
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}
