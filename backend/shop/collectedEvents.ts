import { defineState } from './state';
import type { Shop } from './state';

/** Analytics events by recipient, newest last. */
export const collectedEvents = defineState(() => new Map<string, Record<string, unknown>[]>());

export function collectEvents(
  shop: Shop,
  recipient: string,
  records: Record<string, unknown>[],
): void {
  const events = collectedEvents(shop).get(recipient) ?? [];
  collectedEvents(shop).set(recipient, [...events, ...records]);
}

/** Deep links of ad campaigns, waiting for the app’s first launch. */
export const deferredLinks = defineState((): { campaign: string; deferredLink: string }[] => []);
