import { reportClick } from '#/core/analytics';
import { APP_UPDATE_STRIP } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { localizeUrl } from '#/core/links';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { device } from '#/platform/device';
import { links } from '#/platform/links';

const switches = { iOSStoreLink: '', androidStoreLink: '' };

/** Opens the app's page in the store of the phone, where the new version is. */
export async function openAppStorePage() {
  reportClick('click_update_from_homescreen', { version: device.appVersion });
  const { iOSStoreLink, androidStoreLink } = readConfig(
    SCREEN_NAME_HOME,
    APP_UPDATE_STRIP,
    switches,
  );
  const address = localizeUrl(device.os === 'ios' ? iOSStoreLink : androidStoreLink);
  if (address && !(await links.open(address))) logError(new Error(`Cannot open ${address}`));
}
