import type { Consent } from './types';

export type { Consent } from './types';

/** Browsers leave the question to the web site. */
export const askForTracking = async (): Promise<Consent> => 'not-determined';
