import { reloadAppAsync } from 'expo';
import { setNotificationHandler } from 'expo-notifications';
import { checkForUpdateAsync, fetchUpdateAsync, isEnabled } from 'expo-updates';

import { appState } from '#/platform/appState';

/** New versions have to be installed from an app store. */
export const isInstalledFromStore = true;

/** Downloads updates whenever the app is opened. They’re applied on the next launch. */
export function updateOnForeground() {
  if (isEnabled) appState.onForeground(() => void downloadUpdate().catch(() => {}));
}

async function downloadUpdate() {
  const { isAvailable } = await checkForUpdateAsync();
  if (isAvailable) await fetchUpdateAsync();
}

/** Browsers only. */
export const reloadIfOutdated = async () => false;

let restartTask = async () => {};

/** Sets a task that saves state for the next launch. */
export function beforeRestart(task: () => Promise<void>) {
  restartTask = task;
}

export async function restart() {
  await restartTask().catch(() => {});
  // iOS keeps the handler after a restart, and crashes if two of them handle a notification.
  setNotificationHandler(null);
  await reloadAppAsync();
}
