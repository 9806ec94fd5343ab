import {
  getTrackingPermissionsAsync,
  isAvailable,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

import type { Consent } from './types';

export type { Consent } from './types';

const answers: Record<string, Consent> = {
  granted: 'authorized',
  denied: 'denied',
  undetermined: 'not-determined',
};

let asked: Promise<Consent> | undefined;

/** Asks the shopper, once per run, whether adverts may follow. An earlier answer stands. */
export const askForTracking = () => (asked ??= answerOf(requestTrackingPermissionsAsync));

/** What the shopper has answered so far. */
export const trackingConsent = () => answerOf(getTrackingPermissionsAsync);

async function answerOf(question: typeof getTrackingPermissionsAsync): Promise<Consent> {
  if (!isAvailable()) return 'unavailable';
  const { status } = await question();
  return answers[status] ?? 'not-determined';
}
