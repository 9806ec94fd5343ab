import { part } from './state';

/** What the app reported to outside parties, newest last. */
export const collected = part(() => new Map<string, Record<string, unknown>[]>());

export const MOST_KEPT = 500;
