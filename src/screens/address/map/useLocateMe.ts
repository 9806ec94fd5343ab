import { useEffect, useEffectEvent, useState } from 'react';

import { errorToast, logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserCurrentLocation } from '#/core/store/auth';
import { appState } from '#/platform/appState';
import { type Point, position } from '#/platform/position';

import { useMapTexts } from './texts';

/**
 * Moves the map to the device’s location. If permission was denied, retries when the app returns to
 * the foreground, as it may have been granted in the system settings.
 */
export function useLocateMe(onFound: (point: Point) => void) {
  const [isLocating, setLocating] = useState(false);
  const [isPermissionDenied, setPermissionDenied] = useState(false);
  const { enableLocation } = useMapTexts();

  async function locateMe() {
    setLocating(true);
    try {
      const point = await locateDevice();
      setPermissionDenied(!point);
      if (point) onFound(point);
    } catch (error) {
      logError(error);
      errorToast(enableLocation);
    }
    setLocating(false);
  }

  // Locate the device on mount, so that the position is ready when the button is pressed.
  useEffect(() => void locateDevice().catch(logError), []);

  const retry = useEffectEvent(async () => {
    if (appState.current() === 'active' && (await position.isAllowed())) void locateMe();
  });
  useEffect(() => {
    if (isPermissionDenied) return appState.subscribe(() => void retry().catch(logError));
    return undefined;
  }, [isPermissionDenied]);

  return { isLocating, isPermissionDenied, locateMe };
}

/** Undefined if location permission was denied. */
async function locateDevice(): Promise<Point | undefined> {
  const point = await position.find();
  if (point) store.dispatch(setUserCurrentLocation(point));
  return point;
}
