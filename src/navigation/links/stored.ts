import { DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';

/** Keeps a link until the shop is open; the latest counts. */
export const storeDeepLinkData = (link: string) =>
  DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.set(link).catch(logError);
