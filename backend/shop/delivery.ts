import { DEFAULT_SELLER } from '#/core/constants/limits';

import type { CatalogueProduct } from '../data/products';
import { findProduct, piecesOf } from './catalogue';
import { dayAfter } from './days';
import type { Shop } from './state';
import type { Product } from './types';

type Goods = Pick<Product, 'sellerId' | 'freight'>;

/** On Sundays the vans are full. */
export const timesOn = (day: string): string[] =>
  new Date(day).getUTCDay() === 0 ? [] : ['09:00-13:00', '13:00-17:00', '17:00-21:00'];

export const daysFrom = (day: string, count: number): string[] =>
  Array.from({ length: count }, (_, index) => dayAfter(day, index));

/**
 * Days on which a van can bring what is too large for a parcel. The first one is earlier than
 * usual, and costs extra. Small parcels simply come.
 */
export const openDays = (shop: Shop, goods: Goods): string[] =>
  goods.freight === 'WH' || goods.freight === 'ST'
    ? daysFrom(firstDay(shop, goods), 12).filter((day) => timesOn(day).length > 0)
    : [];

/** When goods come if nobody chooses a time. */
export const usualDay = (shop: Shop, goods: Goods): string =>
  openDays(shop, goods)[1] ?? firstDay(shop, goods);

/** Own goods that are ordered by four in the afternoon leave the same evening. */
const firstDay = (shop: Shop, { sellerId }: Goods): string =>
  sellerId === DEFAULT_SELLER ? dayAfter(lastCall(shop), 1) : dayAfter(shop.now(), 3);

function lastCall(shop: Shop): string {
  const call = (days: number) => `${dayAfter(shop.now(), days)}T12:00:00.000Z`;
  return shop.now().toISOString() < call(0) ? call(0) : call(1);
}

/** A set is there with the piece that comes last. */
export const lastPieceOf = (shop: Shop, product: CatalogueProduct): CatalogueProduct =>
  piecesOf(shop, product.sku)
    .flatMap(({ sku }) => findProduct(shop, sku) ?? [])
    .reduce((last, each) => (usualDay(shop, each) > usualDay(shop, last) ? each : last), product);

interface Estimate {
  nextDeliveryDate?: string;
  /** When the promise ends. */
  orderWithin?: string;
  /** Working days, when no single day can be promised. */
  startDay?: number;
  endDay?: number;
}

/** What is promised before anybody knows where the shopper lives. */
export const usualEstimate = (shop: Shop, goods: Goods): Estimate => ({
  nextDeliveryDate: `${usualDay(shop, goods)}T12:00:00.000Z`,
  orderWithin: goods.sellerId === DEFAULT_SELLER ? lastCall(shop) : undefined,
});

/** What is promised for a place; nothing where the shop does not go. */
export function estimateFor(
  place: { zone?: unknown; isRemote?: boolean | null; isCity?: boolean | null },
  goods: Goods,
  shop: Shop,
): Estimate | undefined {
  if (place.zone === null || place.zone === undefined) return undefined;
  if (place.isRemote) return { startDay: 5, endDay: 8 };
  if (!place.isCity || goods.sellerId !== DEFAULT_SELLER) return { startDay: 2, endDay: 4 };
  return usualEstimate(shop, goods);
}
