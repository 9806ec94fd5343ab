/*
 * Reports the click, reads the store links from the settings at the moment of the press, and opens
 * the one for this platform.
 */
import { reportClick } from '#/core/analytics';
import { APP_UPDATE_STRIP } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { inShoppersStore } from '#/core/links';
import { logError } from '#/core/report';
import { readSwitches } from '#/core/settings';
import { device } from '#/platform/device';
import { links } from '#/platform/links';

const switches = { iOSStoreLink: '', androidStoreLink: '' };

/** Opens the app's page in the store of the phone, where the new version is. */
export async function getUpdate() {
  reportClick('click_update_from_homescreen', { version: device.appVersion });
  const { iOSStoreLink, androidStoreLink } = readSwitches(
    SCREEN_NAME_HOME,
    APP_UPDATE_STRIP,
    switches,
  );
  const address = inShoppersStore(device.os === 'ios' ? iOSStoreLink : androidStoreLink);
  // Without an address the press does nothing more. A link that the phone can’t open is logged,
  // and the shopper gets no message from here.
  if (address && !(await links.open(address))) logError(new Error(`Cannot open ${address}`));
}
