import { INAPP_BROWSER_DEFAULT_OPTIONS } from '#/core/constants/inAppBrowser';
import { logError } from '#/core/report';
import { browser } from '#/platform/browser';

/** Shows a web page over the app until the shopper comes back. Tells whether it could be opened. */
export async function openPage(address: string): Promise<boolean> {
  try {
    await browser.open(address, INAPP_BROWSER_DEFAULT_OPTIONS);
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}
