import { DEFAULT_SELLER } from '#/core/constants/limits';

import { addDays } from './days';
import type { Shop } from './state';
import type { Product } from './types';

type ShippedProduct = Pick<Product, 'sellerId' | 'shippingClass'>;

/** There are no deliveries on Sundays. */
export const timeSlotsOn = (day: string): string[] =>
  new Date(day).getUTCDay() === 0 ? [] : ['09:00-13:00', '13:00-17:00', '17:00-21:00'];

export const daysFrom = (day: string, count: number): string[] =>
  Array.from({ length: count }, (_, index) => addDays(day, index));

/**
 * Days to choose from for furniture and bathroom products. The first one is express delivery, at an
 * extra charge. Small parcels have no choice of day.
 */
export const availableDeliveryDays = (shop: Shop, product: ShippedProduct): string[] =>
  product.shippingClass === 'WH' || product.shippingClass === 'ST'
    ? daysFrom(earliestDeliveryDay(shop, product), 12).filter((day) => timeSlotsOn(day).length > 0)
    : [];

/** The first day without an express charge. */
export const defaultDeliveryDay = (shop: Shop, product: ShippedProduct): string =>
  availableDeliveryDays(shop, product)[1] ?? earliestDeliveryDay(shop, product);

/** The retailer’s own products are delivered the next day if ordered by 4 pm. */
const earliestDeliveryDay = (shop: Shop, { sellerId }: ShippedProduct): string =>
  sellerId === DEFAULT_SELLER ? addDays(nextCutoff(shop), 1) : addDays(shop.now(), 3);

function nextCutoff(shop: Shop): string {
  const cutoffIn = (days: number) => `${addDays(shop.now(), days)}T12:00:00.000Z`;
  return shop.now().toISOString() < cutoffIn(0) ? cutoffIn(0) : cutoffIn(1);
}

interface Estimate {
  nextDeliveryDate?: string;
  /** The order cutoff for this date. */
  orderWithin?: string;
  /** Range in working days, if there’s no exact date. */
  startDay?: number;
  endDay?: number;
}

/** The estimate before the customer’s address is known. */
export const defaultDeliveryEstimate = (shop: Shop, product: ShippedProduct): Estimate => ({
  nextDeliveryDate: `${defaultDeliveryDay(shop, product)}T12:00:00.000Z`,
  orderWithin: product.sellerId === DEFAULT_SELLER ? nextCutoff(shop) : undefined,
});

/** Returns undefined if the retailer doesn’t deliver there. */
export function deliveryEstimateFor(
  place: { zone?: unknown; isRemote?: boolean | null; isCity?: boolean | null },
  product: ShippedProduct,
  shop: Shop,
): Estimate | undefined {
  if (place.zone === null || place.zone === undefined) return undefined;
  if (place.isRemote) return { startDay: 5, endDay: 8 };
  if (!place.isCity || product.sellerId !== DEFAULT_SELLER) return { startDay: 2, endDay: 4 };
  return defaultDeliveryEstimate(shop, product);
}
