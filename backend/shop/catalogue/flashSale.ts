import { addDays } from '../days';
import type { Shop } from '../state';

/** The current flash sale always ends tomorrow at midnight, Gulf time. */
export function flashSale(shop: Shop): { startDate: string; endDate: string } {
  const midnightAfter = (days: number) => `${addDays(shop.now(), days)}T20:00:00.000Z`;
  return { startDate: midnightAfter(-2), endDate: midnightAfter(1) };
}
