import { reloadAppAsync } from 'expo';
import { checkForUpdateAsync, fetchUpdateAsync, isEnabled } from 'expo-updates';

import { appState } from '#/platform/appState';

/** Looks for a new script each time the app is opened; it runs from the next start on. */
export function updateOnForeground() {
  if (isEnabled) appState.onForeground(() => void getUpdate().catch(() => {}));
}

async function getUpdate() {
  const { isAvailable } = await checkForUpdateAsync();
  if (isAvailable) await fetchUpdateAsync();
}

/** An installed app has all its parts with it. */
export const reloadIfOutdated = async () => false;

let prepare = async () => {};

/** What the next run has to know of this one. */
export function beforeRestart(task: () => Promise<void>) {
  prepare = task;
}

/** Begins a new run, as after closing the app. */
export async function restart() {
  await prepare().catch(() => {});
  await reloadAppAsync();
}
