import { DEFAULT_SELLER } from '#/core/constants/limits';

import { dayAfter } from '../days';
import type { Shop } from '../state';

interface Estimate {
  nextDeliveryDate?: string;
  /** When the promise ends. */
  orderWithin?: string;
  /** Working days, when no single day can be promised. */
  startDay?: number;
  endDay?: number;
}

/** Own goods that are ordered by four in the afternoon arrive in town the next day. */
export function estimateDelivery(
  shop: Shop,
  to: {
    zone?: unknown;
    isRemote?: boolean | null;
    isCity?: boolean | null;
    sellerId?: string | null;
  },
): Estimate | undefined {
  if (to.zone === null || to.zone === undefined) return undefined;
  if (to.isRemote) return { startDay: 5, endDay: 8 };
  if (!to.isCity || to.sellerId !== DEFAULT_SELLER) return { startDay: 2, endDay: 4 };
  return nextRound(shop);
}

/** What a product page promises before it knows where the shopper lives. */
export const usualDelivery = (shop: Shop, sellerId: string): Estimate =>
  sellerId === DEFAULT_SELLER
    ? nextRound(shop)
    : { nextDeliveryDate: `${dayAfter(shop.now(), 4)}T12:00:00.000Z` };

function nextRound(shop: Shop): Estimate {
  const cutOff = (days: number) => `${dayAfter(shop.now(), days)}T12:00:00.000Z`;
  const days = shop.now().toISOString() < cutOff(0) ? 0 : 1;
  return { orderWithin: cutOff(days), nextDeliveryDate: cutOff(days + 1) };
}
