import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { HOME_SCREEN_VISIT_COUNT } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';

const defaultConfig = { mobileNumberUpdate: false };

/**
 * Counts page visits of signed-in customers, and prompts for a missing mobile number on the first.
 * A page that opens underneath another screen counts once it’s focused.
 */
export function useCountVisits() {
  const isFocused = useIsFocused();
  const hasCounted = useRef(false);
  useEffect(() => {
    if (!isFocused || hasCounted.current) return;
    hasCounted.current = true;
    if (store.getState().auth.authToken) countVisit().catch(logError);
  }, [isFocused]);
}

async function countVisit() {
  const visits = ((await HOME_SCREEN_VISIT_COUNT.get()) ?? 0) + 1;
  await HOME_SCREEN_VISIT_COUNT.set(visits);
  const { mobileNumberUpdate } = readConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  if (visits === 1 && mobileNumberUpdate) openSheet('updateMobile');
}
