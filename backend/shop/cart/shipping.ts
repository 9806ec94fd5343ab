import { DEFAULT_SELLER } from '#/core/constants/limits';

import { findProduct, findSeller } from '../catalogue';
import { openDays, timesOn, usualDay } from '../delivery';
import { toCoins } from '../money';
import type { Coins } from '../money';
import type { Shop } from '../state';
import type { Product, Seller } from '../types';
import type { Cart, Delivery } from '.';
import { isAssemblyCharged } from './pricing';
import type { CartLine, PricedLine } from './pricing';

/** The part of a cart that one seller answers for. */
export interface SellerShare {
  seller: Seller;
  lines: PricedLine[];
  orderTotal: Coins;
  shipping: Coins;
  /** What the seller takes when the order stays below its limit for free shipping. */
  shippingBelow: Coins;
  freeFrom: Coins;
  assembly: Coins;
  deliversThere: boolean;
}

export function splitBySeller(shop: Shop, cart: Cart, lines: PricedLine[]): SellerShare[] {
  const { country } = cart;
  const ids = [...new Set(lines.map(({ product }) => product.sellerId))];

  return ids.map((id) => {
    const seller = findSeller(id)!;
    const own = lines.filter(({ product }) => product.sellerId === id);
    const orderTotal = own.reduce((sum, line) => sum + line.subTotal - line.saving, 0);
    const freeFrom = toCoins(seller.freeShippingFrom[country], country);
    const shippingBelow = toCoins(seller.shippingCharge[country], country);
    const isPickup = cart.delivery === 'clickandcollect';
    // A gift travels free of charge.
    const isFree = isPickup || orderTotal === 0 || orderTotal >= freeFrom;

    return {
      seller,
      lines: own,
      orderTotal,
      shipping: isFree ? 0 : shippingBelow,
      shippingBelow,
      freeFrom,
      assembly: own.some(isAssemblyCharged)
        ? toCoins(seller.assemblyCharge?.[country] ?? 0, country)
        : 0,
      deliversThere: isPickup || delivers(seller, cart),
    };
  });
}

/**
 * Stores hand out what one can carry, and only the retailer's own goods: none that are cut for the
 * shopper, or have to be installed.
 */
export const canBeCollected = ({ sellerId, freight, cutToSize, installation }: Product): boolean =>
  sellerId === DEFAULT_SELLER && freight !== 'WH' && !cutToSize && !installation?.mandatory;

/** How goods can travel. Those that were bought decide it, their gifts do not. */
export function deliveriesOf(shop: Shop, bought: Pick<CartLine, 'sku'>[]): Delivery[] {
  const canCollect = bought.every(({ sku }) => {
    const product = findProduct(shop, sku);
    return product && canBeCollected(product);
  });
  return canCollect ? ['duduzov', 'clickandcollect'] : ['duduzov'];
}

/** Whether a product can come along with the rest of an order. */
export function isBrought(shop: Shop, cart: Cart, sku: string): boolean {
  if (cart.delivery === 'clickandcollect') {
    return deliveriesOf(shop, [{ sku }]).includes('clickandcollect');
  }
  return delivers(findSeller(findProduct(shop, sku)?.sellerId ?? '') ?? {}, cart);
}

function delivers(
  { notServed = [] }: Pick<Seller, 'notServed'>,
  { address, country }: Cart,
): boolean {
  if (!address) return true;
  if (address.countryCode && address.countryCode.toLowerCase() !== country) return false;
  const places = [address.city, address.region].map((place) => place.toLowerCase());
  return !places.some((place) => notServed.includes(place));
}

export interface DeliveryTime {
  day: string;
  time: string;
  isExpress: boolean;
}

/** What travels together: goods of one seller and one kind of van. */
export interface Shipment {
  id: string;
  seller: Seller;
  freight: NonNullable<Product['freight']>;
  lines: PricedLine[];
  /** When it comes if the shopper chooses no time. */
  expectedOn: string;
  /** Days and times to choose from; a small parcel simply comes. */
  days: { day: string; isExpress: boolean; times: string[] }[];
  /** A booked time that has passed is none. */
  chosen?: DeliveryTime;
}

const shipmentOf = ({ sellerId, freight = 'CR' }: Product) => `${sellerId}-${freight}`;

/** What was booked goes with the last goods of its shipment: others would come at its price. */
export function timesLeft(shop: Shop, { times, lines }: Cart): Cart['times'] {
  const shipments = lines.flatMap(({ sku }) => {
    const product = findProduct(shop, sku);
    return product ? shipmentOf(product) : [];
  });
  return (
    times && Object.fromEntries(Object.entries(times).filter(([id]) => shipments.includes(id)))
  );
}

export function planShipments(shop: Shop, cart: Cart, lines: PricedLine[]): Shipment[] {
  const isPickup = cart.delivery === 'clickandcollect';
  const freightOf = ({ product }: PricedLine) => (isPickup ? 'CR' : (product.freight ?? 'CR'));
  const idOf = (line: PricedLine) => shipmentOf({ ...line.product, freight: freightOf(line) });

  return [...new Set(lines.map(idOf))].map((id) => {
    const together = lines.filter((line) => idOf(line) === id);
    const first = together[0]!;
    const goods = { sellerId: first.product.sellerId, freight: freightOf(first) };
    const booked = cart.times?.[id];
    const days = openDays(shop, goods).map((day, index) => ({
      day,
      // A booked day keeps its price, however near it comes.
      isExpress: day === booked?.day ? booked.isExpress : index === 0,
      times: timesOn(day),
    }));

    return {
      id,
      seller: findSeller(goods.sellerId)!,
      freight: goods.freight,
      lines: together,
      expectedOn: usualDay(shop, goods),
      days,
      chosen: days.some(({ day }) => day === booked?.day) ? booked : undefined,
    };
  });
}
