import { useEffect } from 'react';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { APP_VERSION } from '#/core/constants/storageKeys';
import { isNewerVersion } from '#/core/format';
import { logError } from '#/core/report';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { device } from '#/platform/device';
import { marketing } from '#/platform/marketing';

const defaultConfig = { enableAppUpdateEvent: false };

/** Syncs the customer’s identity and location with the marketing service. */
export function useSyncMarketingProfile() {
  const { enableAppUpdateEvent } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const email = useAppSelector(({ auth }) => auth.userProfile?.email);
  const latitude = useAppSelector(({ auth }) => auth.userCurrentLatitude);
  const longitude = useAppSelector(({ auth }) => auth.userCurrentLongitude);

  useEffect(() => marketing.optIn(), []);
  useEffect(() => {
    if (enableAppUpdateEvent) restoreIdentity(email ?? '').catch(logError);
  }, [enableAppUpdateEvent, email]);
  useEffect(() => {
    if (latitude && longitude) marketing.setLocation({ latitude, longitude });
  }, [latitude, longitude]);
}

/** Logs in again after an app update, which may have lost the customer’s identity. */
async function restoreIdentity(email: string) {
  const firstVersion = await APP_VERSION.get();
  if (!firstVersion) await APP_VERSION.set(device.appVersion);
  else if (isNewerVersion(device.appVersion, firstVersion)) marketing.login(email);
}
