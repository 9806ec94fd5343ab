import type { Consent } from './types';

export type { Consent } from './types';

/** Browsers leave the question to the web site. */
export const trackingConsent = async (): Promise<Consent> => 'unavailable';
export const askForTracking = trackingConsent;
export const withConsent = (task: () => void) => task();
