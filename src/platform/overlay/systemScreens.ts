import { createObservable } from '#/platform/observable';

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
 * Call this when a button on a screen is pressed: system screens cover the app, so they have closed.
 * Some never report it, or only after a download.
 */
export function handleScreenPress() {
  const isOpening = ({ openedAt }: SystemScreen) => Date.now() - openedAt < OPENING_MS;
  systemScreens.set(systemScreens.get().filter(isOpening));
}
