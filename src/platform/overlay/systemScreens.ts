import { createObservable } from '#/platform/observable';

import { openLayers } from './layers';

interface SystemScreen {
  openedAt: number;
}

/** Open system screens, such as the photo picker. */
export const systemScreens = createObservable<SystemScreen[]>([]);

/** The time a system screen may need to open. */
const OPENING_MS = 2000;

/** Hides overlays while a system screen is open, which would otherwise be below them. */
export async function withOverlaysHidden<Result>(
  showSystemScreen: () => Promise<Result>,
): Promise<Result> {
  const systemScreen = { openedAt: Date.now() };
  systemScreens.set([...systemScreens.get(), systemScreen]);
  try {
    return await showSystemScreen();
  } finally {
    systemScreens.set(systemScreens.get().filter((other) => other !== systemScreen));
  }
}

/**
 * Call this when a screen is touched: system screens cover the app, so they have closed. Some never report it,
 * or only after downloading a photo. Returns whether the touch was meant for a hidden overlay.
 */
export function handleScreenTouch(): boolean {
  const screens = systemScreens.get();
  if (screens.length === 0) return false;
  systemScreens.set(screens.filter(({ openedAt }) => Date.now() - openedAt < OPENING_MS));
  return openLayers.get().length > 0;
}
