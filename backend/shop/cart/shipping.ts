import { DEFAULT_SELLER } from '#/core/constants/limits';

import { findProduct, findSeller } from '../catalogue';
import { availableDeliveryDays, timeSlotsOn, defaultDeliveryDay } from '../delivery';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Product, Seller } from '../types';
import type { Cart, DeliveryMethod } from '.';
import { isAssemblyCharged } from './pricing';
import type { CartLine, PricedLine } from './pricing';

/** The part of a cart that one seller answers for. */
export interface SellerCart {
  seller: Seller;
  lines: PricedLine[];
  orderTotal: MinorUnits;
  shipping: MinorUnits;
  /** What the seller takes when the order stays below its limit for free shipping. */
  standardShipping: MinorUnits;
  freeShippingFrom: MinorUnits;
  assembly: MinorUnits;
  canDeliver: boolean;
}

export function splitBySeller(shop: Shop, cart: Cart, lines: PricedLine[]): SellerCart[] {
  const { country } = cart;
  const ids = [...new Set(lines.map(({ product }) => product.sellerId))];

  return ids.map((id) => {
    const seller = findSeller(id)!;
    const own = lines.filter(({ product }) => product.sellerId === id);
    const orderTotal = own.reduce((sum, line) => sum + line.subTotal - line.discount, 0);
    const freeFrom = toMinorUnits(seller.freeShippingFrom[country], country);
    const shippingBelow = toMinorUnits(seller.shippingCharge[country], country);
    const isPickup = cart.delivery === 'clickandcollect';
    // A gift travels free of charge.
    const isFree = isPickup || orderTotal === 0 || orderTotal >= freeFrom;

    return {
      seller,
      lines: own,
      orderTotal,
      shipping: isFree ? 0 : shippingBelow,
      standardShipping: shippingBelow,
      freeShippingFrom: freeFrom,
      assembly: own.some(isAssemblyCharged)
        ? toMinorUnits(seller.assemblyCharge?.[country] ?? 0, country)
        : 0,
      canDeliver: isPickup || delivers(seller, cart),
    };
  });
}

/**
 * Stores hand out what one can carry, and only the retailer's own goods: none that are cut for the
 * shopper, or have to be installed.
 */
export const canBePickedUp = ({
  sellerId,
  shippingClass,
  cutToSize,
  installation,
}: Product): boolean =>
  sellerId === DEFAULT_SELLER && shippingClass !== 'WH' && !cutToSize && !installation?.isRequired;

/** How goods can travel. Those that were bought decide it, their gifts do not. */
export function deliveryMethodsFor(shop: Shop, bought: Pick<CartLine, 'sku'>[]): DeliveryMethod[] {
  const canCollect = bought.every(({ sku }) => {
    const product = findProduct(shop, sku);
    return product && canBePickedUp(product);
  });
  return canCollect ? ['duduzov', 'clickandcollect'] : ['duduzov'];
}

/** Whether a product can come along with the rest of an order. */
export function isDeliverable(shop: Shop, cart: Cart, sku: string): boolean {
  if (cart.delivery === 'clickandcollect') {
    return deliveryMethodsFor(shop, [{ sku }]).includes('clickandcollect');
  }
  return delivers(findSeller(findProduct(shop, sku)?.sellerId ?? '') ?? {}, cart);
}

function delivers(
  { excludedAreas = [] }: Pick<Seller, 'excludedAreas'>,
  { address, country }: Cart,
): boolean {
  if (!address) return true;
  if (address.countryCode && address.countryCode.toLowerCase() !== country) return false;
  const places = [address.city, address.region].map((place) => place.toLowerCase());
  return !places.some((place) => excludedAreas.includes(place));
}

export interface DeliverySlot {
  day: string;
  time: string;
  isExpress: boolean;
}

/** What travels together: goods of one seller and one kind of van. */
export interface Shipment {
  id: string;
  seller: Seller;
  shippingClass: NonNullable<Product['shippingClass']>;
  lines: PricedLine[];
  /** When it comes if the shopper chooses no time. */
  expectedOn: string;
  /** Days and times to choose from; a small parcel simply comes. */
  days: { day: string; isExpress: boolean; times: string[] }[];
  /** A booked time that has passed is none. */
  bookedSlot?: DeliverySlot;
}

const shipmentOf = ({ sellerId, shippingClass = 'CR' }: Product) => `${sellerId}-${shippingClass}`;

/** What was booked goes with the last goods of its shipment: others would come at its price. */
export function bookedSlotsOf(shop: Shop, { times, lines }: Cart): Cart['times'] {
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
  const freightOf = ({ product }: PricedLine) =>
    isPickup ? 'CR' : (product.shippingClass ?? 'CR');
  const idOf = (line: PricedLine) =>
    shipmentOf({ ...line.product, shippingClass: freightOf(line) });

  return [...new Set(lines.map(idOf))].map((id) => {
    const together = lines.filter((line) => idOf(line) === id);
    const first = together[0]!;
    const goods = { sellerId: first.product.sellerId, shippingClass: freightOf(first) };
    const booked = cart.times?.[id];
    const days = availableDeliveryDays(shop, goods).map((day, index) => ({
      day,
      // A booked day keeps its price, however near it comes.
      isExpress: day === booked?.day ? booked.isExpress : index === 0,
      times: timeSlotsOn(day),
    }));

    return {
      id,
      seller: findSeller(goods.sellerId)!,
      shippingClass: goods.shippingClass,
      lines: together,
      expectedOn: defaultDeliveryDay(shop, goods),
      days,
      bookedSlot: days.some(({ day }) => day === booked?.day) ? booked : undefined,
    };
  });
}
