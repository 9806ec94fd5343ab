import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import type { Consent } from './types';

export type { Consent } from './types';

const answers: Record<string, Consent> = {
  granted: 'authorized',
  denied: 'denied',
  undetermined: 'not-determined',
};

let asked: Promise<Consent> | undefined;

/** Asks the shopper, once per run, whether adverts may follow. */
export const askForTracking = () => (asked ??= ask());

async function ask(): Promise<Consent> {
  const { status } = await requestTrackingPermissionsAsync();
  return answers[status] ?? 'not-determined';
}
