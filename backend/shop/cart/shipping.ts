/*
 * Groups priced lines in two ways: by seller, for shipping and assembly charges, and by seller
 * plus shipping class, for delivery dates and slots. Both groupings treat pickup as a special
 * case, without shipping charges and with a single shipping class. Seller totals subtract each
 * line’s discount, so promotions must be applied to the lines before they are split. The remaining
 * functions decide which delivery methods a cart can use and what express delivery costs.
 */
import { DEFAULT_SELLER } from '#/core/constants/limits';

import { findProduct, findSeller } from '../catalogue';
import { availableDeliveryDays, timeSlotsOn, defaultDeliveryDay } from '../delivery';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country, Product, Seller } from '../types';
import type { Cart, DeliveryMethod } from '.';
import { assemblyOf } from './pricing';
import type { CartLine, PricedLine } from './pricing';

/** A seller’s share of the cart. */
export interface SellerCart {
  seller: Seller;
  lines: PricedLine[];
  /**
   * After line discounts, but without installation options, which therefore don’t count towards
   * free shipping.
   */
  orderTotal: MinorUnits;
  shipping: MinorUnits;
  /** The charge below the free shipping limit. */
  standardShipping: MinorUnits;
  freeShippingFrom: MinorUnits;
  /**
   * What assembly would cost. It’s billed only if the cart lists the seller in `assemblySellers`.
   */
  assembly: MinorUnits;
  canDeliver: boolean;
}

export function splitBySeller(cart: Cart, allLines: PricedLine[]): SellerCart[] {
  const { country } = cart;
  const isPickup = cart.delivery === 'clickandcollect';
  const ids = [...new Set(allLines.map(({ product }) => product.sellerId))];

  return ids.map((id) => {
    const seller = findSeller(id)!;
    const lines = allLines.filter(({ product }) => product.sellerId === id);
    const orderTotal = lines.reduce((sum, line) => sum + line.subTotal - line.discount, 0);
    const freeShippingFrom = toMinorUnits(seller.freeShippingFrom[country], country);
    const standardShipping = toMinorUnits(seller.shippingCharge[country], country);
    // The limit itself is enough: with free shipping from 100, a total of 99.99 pays and 100
    // doesn’t. A seller whose lines are fully discounted ships for free too.
    const isFree = isPickup || orderTotal === 0 || orderTotal >= freeShippingFrom;
    // One product with charged assembly is enough, and the charge applies once per seller, not per
    // product. Lines with installation options don’t count.
    const needsAssembly = lines.some((each) => assemblyOf(each.line, each.product) === 'charged');

    return {
      seller,
      lines,
      orderTotal,
      shipping: isFree ? 0 : standardShipping,
      standardShipping,
      freeShippingFrom,
      assembly: needsAssembly ? toMinorUnits(seller.assemblyCharge?.[country] ?? 0, country) : 0,
      canDeliver: isPickup || deliversTo(seller, cart),
    };
  });
}

function deliversTo({ excludedAreas = [] }: Seller, { address, country }: Cart): boolean {
  // Without an address there is nothing to rule out yet, so the cart isn’t blocked.
  if (!address) return true;
  if (address.countryCode && address.countryCode.toLowerCase() !== country) return false;
  // The city and region are lowercased before the lookup, so `excludedAreas` has to be in lower
  // case to match.
  return ![address.city, address.region].some((area) => excludedAreas.includes(area.toLowerCase()));
}

/**
 * Stores only have small products of the retailer itself. Products that are cut to size or need
 * installation can’t be picked up.
 */
export const canBePickedUp = ({
  sellerId,
  shippingClass,
  cutToSize,
  installation,
}: Product): boolean =>
  sellerId === DEFAULT_SELLER && shippingClass !== 'WH' && !cutToSize && !installation?.isRequired;

/**
 * A single line that can’t be picked up removes pickup for the whole cart. Gifts are exempt, and
 * an empty cart keeps both methods.
 */
export const deliveryMethodsFor = (shop: Shop, lines: CartLine[]): DeliveryMethod[] =>
  lines.every(
    ({ sku, options, isGift }) =>
      isGift || (options.length === 0 && canBePickedUp(findProduct(shop, sku)!)),
  )
    ? ['duduzov', 'clickandcollect']
    : ['duduzov'];

export const expressCharge = (country: Country): MinorUnits =>
  toMinorUnits({ ae: 50, bh: 5, qa: 50, om: 5 }[country], country);

/** Items that are delivered together: same seller and shipping class. */
export interface Shipment {
  /**
   * Seller ID and shipping class joined by a hyphen. It’s also the key of the booking in
   * `cart.times`, so changing its format would detach existing bookings.
   */
  id: string;
  seller: Seller;
  shippingClass: NonNullable<Product['shippingClass']>;
  lines: PricedLine[];
  /** The delivery date if the customer selects no slot. */
  expectedOn: string;
  /** Available slots. Empty for small parcels. */
  days: DeliveryDay[];
  bookedSlot?: DeliveryDay & { time: string };
}

interface DeliveryDay {
  day: string;
  isExpress: boolean;
  times: string[];
}

export function planShipments(shop: Shop, cart: Cart, allLines: PricedLine[]): Shipment[] {
  const isPickup = cart.delivery === 'clickandcollect';
  // Pickup puts all products in one class, which leaves one shipment per seller. Products without
  // a class join "CR" as well.
  const shippingClassOf = ({ product }: PricedLine) =>
    isPickup ? 'CR' : (product.shippingClass ?? 'CR');
  const idOf = (line: PricedLine) => `${line.product.sellerId}-${shippingClassOf(line)}`;

  return [...new Set(allLines.map(idOf))].map((id) => {
    const lines = allLines.filter((line) => idOf(line) === id);
    const { sellerId } = lines[0]!.product;
    const shippingClass = shippingClassOf(lines[0]!);
    // The first available day is the express one, so this relies on the order of the returned
    // days.
    const days = availableDeliveryDays(shop, { sellerId, shippingClass }).map((day, index) => ({
      day,
      isExpress: index === 0,
      times: timeSlotsOn(day),
    }));
    const booking = cart.times?.[id];
    // A booking counts only while its day is still offered. Otherwise `bookedSlot` stays
    // undefined, and the shipment adds no express charge.
    const bookedDay = days.find(({ day }) => day === booking?.day);

    return {
      id,
      seller: findSeller(sellerId)!,
      shippingClass,
      lines,
      expectedOn: defaultDeliveryDay(shop, { sellerId, shippingClass }),
      days,
      bookedSlot: booking && bookedDay && { ...bookedDay, time: booking.time },
    };
  });
}
