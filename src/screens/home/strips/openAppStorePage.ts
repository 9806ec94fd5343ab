/*
 * Handles the press of both update prompts: reports the click, then opens the store link that the
 * settings hold for this platform.
 */
import { reportClick } from '#/core/analytics';
import { APP_UPDATE_STRIP } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { localizeUrl } from '#/core/links';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { device } from '#/platform/device';
import { links } from '#/platform/links';

const defaultConfig = { iOSStoreLink: '', androidStoreLink: '' };

export async function openAppStorePage() {
  reportClick('click_update_from_homescreen', { version: device.appVersion });
  const { iOSStoreLink, androidStoreLink } = readConfig(
    SCREEN_NAME_HOME,
    APP_UPDATE_STRIP,
    defaultConfig,
  );
  const url = localizeUrl(device.os === 'ios' ? iOSStoreLink : androidStoreLink);
  // An empty link ends here silently; a link that fails to open is logged, with no message to the
  // shopper.
  if (url && !(await links.open(url))) logError(new Error(`Cannot open ${url}`));
}
