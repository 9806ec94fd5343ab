import { useEffect, useState } from 'react';

import { screenReaderEnabled } from '#/platform/motion';

/**
 * The seconds until `end`, or NaN if that is no valid date. Calculated from the clock on every
 * tick, because timers pause while the app is in the background.
 */
export function useSecondsUntil(end: number) {
  const [seconds, setSeconds] = useState(() => getSecondsUntil(end));
  // A text that changes every second interrupts VoiceOver.
  const interval = screenReaderEnabled.useValue() ? 60_000 : 1000;

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function tick() {
      setSeconds(getSecondsUntil(end));
      const remainingMs = end - Date.now();
      if (remainingMs > 0) timer = setTimeout(tick, remainingMs % interval || interval);
    }
    tick();
    return () => clearTimeout(timer);
  }, [end, interval]);

  return seconds;
}

const getSecondsUntil = (end: number) => Math.ceil((end - Date.now()) / 1000);

export const toTimeUnits = (seconds: number) =>
  [
    { unit: 'day', count: Math.floor(seconds / 86400) },
    { unit: 'hour', count: Math.floor(seconds / 3600) % 24 },
    { unit: 'minute', count: Math.floor(seconds / 60) % 60 },
    { unit: 'second', count: seconds % 60 },
  ] as const;
