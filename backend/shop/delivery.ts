import { DEFAULT_SELLER } from '#/core/constants/limits';

import type { CatalogueProduct } from '../data/products';
import { findProduct, stockItemsOf } from './catalogue';
import { addDays } from './days';
import type { Shop } from './state';
import type { Product } from './types';

type Goods = Pick<Product, 'sellerId' | 'shippingClass'>;

/** On Sundays the vans are full. */
export const timeSlotsOn = (day: string): string[] =>
  new Date(day).getUTCDay() === 0 ? [] : ['09:00-13:00', '13:00-17:00', '17:00-21:00'];

export const daysFrom = (day: string, count: number): string[] =>
  Array.from({ length: count }, (_, index) => addDays(day, index));

/**
 * Days on which a van can bring what is too large for a parcel. The first one is earlier than
 * usual, and costs extra. Small parcels simply come.
 */
export const availableDeliveryDays = (shop: Shop, goods: Goods): string[] =>
  goods.shippingClass === 'WH' || goods.shippingClass === 'ST'
    ? daysFrom(firstDay(shop, goods), 12).filter((day) => timeSlotsOn(day).length > 0)
    : [];

/** When goods come if nobody chooses a time. */
export const defaultDeliveryDay = (shop: Shop, goods: Goods): string =>
  availableDeliveryDays(shop, goods)[1] ?? firstDay(shop, goods);

/** Own goods that are ordered by four in the afternoon leave the same evening. */
const firstDay = (shop: Shop, { sellerId }: Goods): string =>
  sellerId === DEFAULT_SELLER ? addDays(lastCall(shop), 1) : addDays(shop.now(), 3);

function lastCall(shop: Shop): string {
  const call = (days: number) => `${addDays(shop.now(), days)}T12:00:00.000Z`;
  return shop.now().toISOString() < call(0) ? call(0) : call(1);
}

/** A set is there with the piece that comes last. */
export const slowestItemOf = (shop: Shop, product: CatalogueProduct): CatalogueProduct =>
  stockItemsOf(shop, product.sku)
    .flatMap(({ sku }) => findProduct(shop, sku) ?? [])
    .reduce(
      (last, each) =>
        defaultDeliveryDay(shop, each) > defaultDeliveryDay(shop, last) ? each : last,
      product,
    );

interface Estimate {
  nextDeliveryDate?: string;
  /** When the promise ends. */
  orderWithin?: string;
  /** Working days, when no single day can be promised. */
  startDay?: number;
  endDay?: number;
}

/** What is promised before anybody knows where the shopper lives. */
export const defaultDeliveryEstimate = (shop: Shop, goods: Goods): Estimate => ({
  nextDeliveryDate: `${defaultDeliveryDay(shop, goods)}T12:00:00.000Z`,
  orderWithin: goods.sellerId === DEFAULT_SELLER ? lastCall(shop) : undefined,
});

/** What is promised for a place; nothing where the shop does not go. */
export function deliveryEstimateFor(
  place: { zone?: unknown; isRemote?: boolean | null; isCity?: boolean | null },
  goods: Goods,
  shop: Shop,
): Estimate | undefined {
  if (place.zone === null || place.zone === undefined) return undefined;
  if (place.isRemote) return { startDay: 5, endDay: 8 };
  if (!place.isCity || goods.sellerId !== DEFAULT_SELLER) return { startDay: 2, endDay: 4 };
  return defaultDeliveryEstimate(shop, goods);
}
