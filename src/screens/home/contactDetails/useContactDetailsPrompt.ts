import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { PAGE } from '#/core/constants/componentKeys/home';
import { COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { IS_OPEN_EMAIL_MOBILE_POPUP } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';

/** Prompts guests for their contact details after a delay, once this screen is focused. */
export function useContactDetailsPrompt() {
  const isFocused = useIsFocused();
  const [isDue, setDue] = useState(false);

  useEffect(() => {
    const { openingTimeDelayInSeconds: delay } = readPopupConfig();
    const timer = setTimeout(() => setDue(true), delay || defaultConfig.openingTimeDelayInSeconds);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (isDue && isFocused) promptOnce().catch(logError);
  }, [isDue, isFocused]);
}

const defaultConfig = {
  isEnabled: false,
  enabledCountries: [] as string[],
  /** In milliseconds, despite the name. */
  openingTimeDelayInSeconds: 5000,
};
const defaultPageConfig = { netCoreEmailMobPopup: true };

const readPopupConfig = () =>
  readConfig(SCREEN_NAME_HOME, COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP, defaultConfig);

async function promptOnce() {
  const { isEnabled, enabledCountries } = readPopupConfig();
  const { netCoreEmailMobPopup } = readConfig(SCREEN_NAME_HOME, PAGE, defaultPageConfig);
  const { authToken, country } = store.getState().auth;
  if (authToken || !netCoreEmailMobPopup || !isEnabled || !enabledCountries.includes(country)) {
    return;
  }
  const canPrompt = (await IS_OPEN_EMAIL_MOBILE_POPUP.get()) !== false;
  if (canPrompt) openSheet('contactDetails');
}
