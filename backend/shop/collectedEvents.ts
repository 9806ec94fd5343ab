import { defineState } from './state';
import type { Shop } from './state';

/** What the app reported to outside parties, newest last. */
export const collectedEvents = defineState(() => new Map<string, Record<string, unknown>[]>());

export function collectEvents(
  shop: Shop,
  recipient: string,
  records: Record<string, unknown>[],
): void {
  const all = [...(collectedEvents(shop).get(recipient) ?? []), ...records];
  collectedEvents(shop).set(recipient, all.slice(-MOST_KEPT));
}

const MOST_KEPT = 500;

/** Adverts that await the installation they led to. */
export const deferredLinks = defineState((): { campaign: string; deferredLink: string }[] => []);
