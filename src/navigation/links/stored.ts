import { DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { deviceStore } from '#/platform/deviceStore';

/** Keeps a link until the shop is open; the latest counts. */
export const storeDeepLinkData = (link: string) =>
  deviceStore.set(DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED, link).catch(logError);
