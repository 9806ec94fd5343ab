import { addDays } from '../days';
import type { Shop } from '../state';

/** The flash sale always ends tomorrow, at midnight in the Gulf. */
export function flashSale(shop: Shop): { startDate: string; endDate: string } {
  const midnightAfter = (days: number) => `${addDays(shop.now(), days)}T20:00:00.000Z`;
  return { startDate: midnightAfter(-2), endDate: midnightAfter(1) };
}
