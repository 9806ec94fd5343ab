import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { HOME_SCREEN_VISIT_COUNT } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';

const switches = { mobileNumberUpdate: false };

/**
 * Counts the visits of customers. The first is the one to ask for a missing mobile number. A page
 * that is loaded underneath another screen is visited once that has gone.
 */
export function useCountVisits() {
  const isShown = useIsFocused();
  const isVisited = useRef(false);
  useEffect(() => {
    if (!isShown || isVisited.current) return;
    isVisited.current = true;
    if (store.getState().auth.authToken) welcome().catch(logError);
  }, [isShown]);
}

async function welcome() {
  const visits = ((await HOME_SCREEN_VISIT_COUNT.get()) ?? 0) + 1;
  await HOME_SCREEN_VISIT_COUNT.set(visits);
  const { mobileNumberUpdate } = readConfig(SCREEN_NAME_HOME, PAGE, switches);
  if (visits === 1 && mobileNumberUpdate) openSheet('updateMobile');
}
