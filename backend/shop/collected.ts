import { part } from './state';
import type { Shop } from './state';

/** What the app reported to outside parties, newest last. */
export const collected = part(() => new Map<string, Record<string, unknown>[]>());

export function collect(shop: Shop, party: string, records: Record<string, unknown>[]): void {
  const all = [...(collected(shop).get(party) ?? []), ...records];
  collected(shop).set(party, all.slice(-MOST_KEPT));
}

const MOST_KEPT = 500;

/** Adverts that await the installation they led to. */
export const adverts = part((): { campaign: string; deferredLink: string }[] => []);
