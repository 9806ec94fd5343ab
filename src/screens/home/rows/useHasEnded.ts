import { useSyncExternalStore } from 'react';

import type { PageRow } from '#/core/records/content';
import { appState } from '#/platform/appState';

/** Whether the row's offer is over: it then leaves the page, together with its old prices. */
export function useHasEnded({ countDownTimerEndDate = '' }: PageRow): boolean {
  const end = Date.parse(countDownTimerEndDate);
  return useSyncExternalStore(
    (tell) => atEnd(end, tell),
    () => Date.now() > end,
  );
}

/** Timers may stand still while the app is away, so the clock is read again when it is back. */
function atEnd(end: number, tell: () => void) {
  const left = end - Date.now();
  if (!(left >= 0)) return () => {};
  const timer = setTimeout(tell, Math.min(left + 1, LONGEST_TIMER));
  const unwatch = appState.watch(tell);
  return () => {
    clearTimeout(timer);
    unwatch();
  };
}

const LONGEST_TIMER = 2 ** 31 - 1;
