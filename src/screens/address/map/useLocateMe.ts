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

  async function locateMe() {
    setLocating(true);
    try {
      const point = await findDevice();
      setRefused(!point);
      if (point) onFound(point);
    } catch (error) {
      logError(error);
    }
    setLocating(false);
  }

  // Asked as the map opens, so that the phone knows its place by the time it is wanted.
  useEffect(() => void findDevice().catch(logError), []);

  const tryAgain = useEffectEvent(async () => {
    if (appState.current() === 'active' && (await position.isAllowed())) void locateMe();
  });
  useEffect(() => {
    if (isRefused) return appState.watch(() => void tryAgain().catch(logError));
    return undefined;
  }, [isRefused]);

  return { isLocating, isRefused, locateMe };
}

/** Nothing without the shopper's permission. */
async function findDevice(): Promise<Point | undefined> {
  const point = await position.find();
  if (point) store.dispatch(setUserCurrentLocation(point));
  return point;
}
