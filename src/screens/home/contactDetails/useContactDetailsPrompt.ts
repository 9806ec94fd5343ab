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

/** Asks guests for their mobile number after a while, but never on another screen than this one. */
export function useContactDetailsPrompt() {
  const isFocused = useIsFocused();
  const [isDue, setDue] = useState(false);

  useEffect(() => {
    const { openingTimeDelayInSeconds: delay } = popupSwitches();
    const timer = setTimeout(() => setDue(true), delay || switches.openingTimeDelayInSeconds);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (isDue && isFocused) askOnce().catch(logError);
  }, [isDue, isFocused]);
}

const switches = {
  isEnabled: false,
  enabledCountries: [] as string[],
  /** In milliseconds, whatever its name says. */
  openingTimeDelayInSeconds: 5000,
};
const pageSwitches = { netCoreEmailMobPopup: true };

const popupSwitches = () =>
  readConfig(SCREEN_NAME_HOME, COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP, switches);

async function askOnce() {
  const { isEnabled, enabledCountries } = popupSwitches();
  const { netCoreEmailMobPopup } = readConfig(SCREEN_NAME_HOME, PAGE, pageSwitches);
  const { authToken, country } = store.getState().auth;
  if (authToken || !netCoreEmailMobPopup || !isEnabled || !enabledCountries.includes(country)) {
    return;
  }
  const mayAsk = (await IS_OPEN_EMAIL_MOBILE_POPUP.get()) !== false;
  if (mayAsk) openSheet('contactDetails');
}
