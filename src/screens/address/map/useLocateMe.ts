import { useEffect, useEffectEvent, useState } from 'react';

import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserCurrentLocation } from '#/core/store/auth';
import { appState } from '#/platform/appState';
import { type Point, position } from '#/platform/position';

/**
 * Takes the map to where the shopper is. Where the phone refuses that, it tries again whenever the
 * shopper comes back: the permission may have been given in the phone's settings.
 */
export function useLocateMe(onFound: (point: Point) => void) {
  const [isLocating, setLocating] = useState(false);
  const [isRefused, setRefused] = useState(false);

  async function locate(isAllowed: () => Promise<boolean>) {
    setLocating(true);
    try {
      const point = await findDevice(isAllowed);
      setRefused(!point);
      if (point) onFound(point);
    } catch (error) {
      logError(error);
    }
    setLocating(false);
  }

  // Asked as the map opens, so that the phone knows its place by the time it is wanted.
  useEffect(() => void findDevice(position.ask).catch(logError), []);

  const tryAgain = useEffectEvent(() => {
    if (appState.current() === 'active') void locate(position.isAllowed);
  });
  useEffect(() => {
    if (isRefused) return appState.watch(() => tryAgain());
    return undefined;
  }, [isRefused]);

  return { isLocating, isRefused, locateMe: () => locate(position.ask) };
}

/** Nothing without the shopper's permission. */
async function findDevice(isAllowed: () => Promise<boolean>): Promise<Point | undefined> {
  if (!(await isAllowed())) return undefined;
  const point = await position.current();
  store.dispatch(setUserCurrentLocation(point));
  return point;
}
