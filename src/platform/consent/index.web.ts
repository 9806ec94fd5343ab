import type { Consent } from './types';

export type { Consent } from './types';

/** Browsers leave the question to the web site. */
export const getTrackingConsent = async (): Promise<Consent> => 'unavailable';
export const requestTrackingPermission = getTrackingConsent;
export const withConsent = (task: () => void) => task();
