import type { Consent } from './types';

export type { Consent } from './types';

/** Browsers have no system-wide tracking permission. */
export const getTrackingConsent = async (): Promise<Consent> => 'unavailable';
export const requestTrackingPermission = getTrackingConsent;
export const withConsent = (task: () => void) => task();
