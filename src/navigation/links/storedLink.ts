import { DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';

let hasGoneOn = false;
let tell: (() => void) | undefined;

/**
 * Keeps a link until the shop is open; the latest counts. That of the advert which brought the app
 * may come later: it no longer counts once the shopper has left the first page.
 */
export async function storeDeepLinkData(link: string) {
  if (hasGoneOn) return;
  try {
    await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.set(link);
    tell?.();
  } catch (error) {
    logError(error);
  }
}

/** Calls at once, and whenever a link is kept while the shopper looks at the first page. */
export function onStoredLink(follow: () => void) {
  follow();
  tell = follow;
  return () => {
    tell = undefined;
  };
}

export function stopStoringLinks() {
  hasGoneOn = true;
}
