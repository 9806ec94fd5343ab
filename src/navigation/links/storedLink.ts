import { DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';

let hasLeftFirstScreen = false;
let notifyListener: (() => void) | undefined;

/**
 * Stores a link until the app can open it. The latest link wins. A deferred deep link may arrive
 * late: it is ignored once the customer has left the first screen.
 */
export async function storeDeepLinkData(link: string) {
  if (hasLeftFirstScreen) return;
  try {
    await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.set(link);
    notifyListener?.();
  } catch (error) {
    logError(error);
  }
}

/** Calls the listener immediately, and whenever a link is stored. */
export function onStoredLink(listener: () => void) {
  listener();
  notifyListener = listener;
  return () => {
    notifyListener = undefined;
  };
}

export function stopStoringLinks() {
  hasLeftFirstScreen = true;
}
