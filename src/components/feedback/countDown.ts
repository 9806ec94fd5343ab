import { useEffect, useState } from 'react';

/**
 * The seconds until an instant; NaN where that is no date. They follow the clock and not their own
 * ticks, which stop while the app is in the background.
 */
export function useSecondsUntil(end: number) {
  const [seconds, setSeconds] = useState(() => secondsUntil(end));

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function tick() {
      setSeconds(secondsUntil(end));
      const left = end - Date.now();
      if (left > 0) timer = setTimeout(tick, left % 1000 || 1000);
    }
    tick();
    return () => clearTimeout(timer);
  }, [end]);

  return seconds;
}

const secondsUntil = (end: number) => Math.ceil((end - Date.now()) / 1000);

export const toTimeUnits = (seconds: number) =>
  [
    { unit: 'day', count: Math.floor(seconds / 86400) },
    { unit: 'hour', count: Math.floor(seconds / 3600) % 24 },
    { unit: 'minute', count: Math.floor(seconds / 60) % 60 },
    { unit: 'second', count: seconds % 60 },
  ] as const;
