import {
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { Platform } from 'react-native';

import { appState } from '#/platform/appState';

import type { Consent } from './types';

export type { Consent } from './types';

const consentByStatus: Record<string, Consent> = {
  granted: 'authorized',
  denied: 'denied',
  undetermined: 'not-determined',
};

let request: Promise<Consent> | undefined;

/** Shows the system’s tracking dialog, unless the customer has already answered it. */
export const requestTrackingPermission = () => (request ??= requestConsent());

async function requestConsent() {
  // iOS denies the request without showing the dialog while the app is inactive.
  await new Promise<void>((resolve) => void appState.onForeground(resolve));
  const consent = await getConsent(requestTrackingPermissionsAsync);
  isTrackingAllowed = consent === 'authorized' || consent === 'unavailable';
  for (const task of pendingTasks.splice(0)) withConsent(task);
  return consent;
}

/** Only iOS requires permission. Undefined until the customer has answered. */
let isTrackingAllowed = Platform.OS === 'ios' ? undefined : true;
const pendingTasks: (() => void)[] = [];

/** Runs a task that tracks the customer once tracking is allowed, or never if it’s denied. */
export function withConsent(task: () => void) {
  if (isTrackingAllowed) task();
  else if (isTrackingAllowed === undefined) pendingTasks.push(task);
}

export const getTrackingConsent = () => getConsent(getTrackingPermissionsAsync);

async function getConsent(getPermissions: typeof getTrackingPermissionsAsync): Promise<Consent> {
  if (Platform.OS !== 'ios') return 'unavailable';
  const { status } = await getPermissions();
  return consentByStatus[status] ?? 'not-determined';
}
