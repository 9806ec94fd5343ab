import {
  getTrackingPermissionsAsync,
  isAvailable,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { Platform } from 'react-native';

import { appState } from '#/platform/appState';

import type { Consent } from './types';

export type { Consent } from './types';

const answers: Record<string, Consent> = {
  granted: 'authorized',
  denied: 'denied',
  undetermined: 'not-determined',
};

let asked: Promise<Consent> | undefined;

/** Asks the shopper, once per run, whether adverts may follow. An earlier answer stands. */
export const requestTrackingPermission = () => (asked ??= ask());

async function ask() {
  // Until then iPhones show no question, and answer it themselves.
  await new Promise<void>((resolve) => void appState.onForeground(resolve));
  const consent = await answerOf(requestTrackingPermissionsAsync);
  mayFollow = consent === 'authorized' || consent === 'unavailable';
  for (const task of waiting.splice(0)) withConsent(task);
  return consent;
}

/** Only iPhones ask. */
let mayFollow = Platform.OS === 'ios' ? undefined : true;
const waiting: (() => void)[] = [];

/** Does what lets others follow the shopper: once it is allowed, and never after a refusal. */
export function withConsent(task: () => void) {
  if (mayFollow) task();
  else if (mayFollow === undefined) waiting.push(task);
}

/** What the shopper has answered so far. */
export const getTrackingConsent = () => answerOf(getTrackingPermissionsAsync);

async function answerOf(question: typeof getTrackingPermissionsAsync): Promise<Consent> {
  if (!isAvailable()) return 'unavailable';
  const { status } = await question();
  return answers[status] ?? 'not-determined';
}
