import { useSyncExternalStore } from 'react';

import type { PageRow } from '#/core/records/content';
import { appState } from '#/platform/appState';

/** True once the row’s offer has ended. */
export function useHasEnded({ countDownTimerEndDate = '' }: PageRow): boolean {
  const end = Date.parse(countDownTimerEndDate);
  return useSyncExternalStore(
    (onChange) => subscribeToEnd(end, onChange),
    () => Date.now() > end,
  );
}

/** Timers can pause in the background, so this also checks the time when the app resumes. */
function subscribeToEnd(end: number, onChange: () => void) {
  const remaining = end - Date.now();
  if (!(remaining >= 0)) return () => {};
  const timer = setTimeout(onChange, Math.min(remaining + 1, MAX_TIMEOUT));
  const unsubscribe = appState.subscribe(onChange);
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}

const MAX_TIMEOUT = 2 ** 31 - 1;
