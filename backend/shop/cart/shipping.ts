import { DEFAULT_SELLER } from '#/core/constants/limits';

import { findProduct, findSeller } from '../catalogue';
import { availableDeliveryDays, timeSlotsOn, defaultDeliveryDay } from '../delivery';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Product, Seller } from '../types';
import type { Cart, DeliveryMethod } from '.';
import { isAssemblyCharged, isGiftLine } from './pricing';
import type { CartLine, PricedLine } from './pricing';

/** A seller’s share of the cart. */
export interface SellerCart {
  seller: Seller;
  lines: PricedLine[];
  orderTotal: MinorUnits;
  shipping: MinorUnits;
  /** The charge below the free shipping limit. */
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
    const sellerLines = lines.filter(({ product }) => product.sellerId === id);
    const orderTotal = sellerLines.reduce((sum, line) => sum + line.subTotal - line.discount, 0);
    const freeShippingFrom = toMinorUnits(seller.freeShippingFrom[country], country);
    const standardShipping = toMinorUnits(seller.shippingCharge[country], country);
    const isPickup = cart.delivery === 'clickandcollect';
    const isFree =
      isPickup ||
      sellerLines.every(isGiftLine) ||
      orderTotal === 0 ||
      orderTotal >= freeShippingFrom;

    return {
      seller,
      lines: sellerLines,
      orderTotal,
      shipping: isFree ? 0 : standardShipping,
      standardShipping,
      freeShippingFrom,
      assembly: sellerLines.some(isAssemblyCharged)
        ? toMinorUnits(seller.assemblyCharge?.[country] ?? 0, country)
        : 0,
      canDeliver: isPickup || deliversTo(seller, cart),
    };
  });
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

/** Pass the lines without free gifts: they don’t affect the delivery method. */
export function deliveryMethodsFor(shop: Shop, items: Pick<CartLine, 'sku'>[]): DeliveryMethod[] {
  const canPickUp = items.every(({ sku }) => {
    const product = findProduct(shop, sku);
    return product && canBePickedUp(product);
  });
  return canPickUp ? ['duduzov', 'clickandcollect'] : ['duduzov'];
}

/** Whether a product can be added to the cart’s delivery or pickup. */
export function isDeliverable(shop: Shop, cart: Cart, sku: string): boolean {
  if (cart.delivery === 'clickandcollect') {
    return deliveryMethodsFor(shop, [{ sku }]).includes('clickandcollect');
  }
  return deliversTo(findSeller(findProduct(shop, sku)?.sellerId ?? '') ?? {}, cart);
}

function deliversTo(
  { excludedAreas = [] }: Pick<Seller, 'excludedAreas'>,
  { address, country }: Cart,
): boolean {
  if (!address) return true;
  if (address.countryCode && address.countryCode.toLowerCase() !== country) return false;
  const areas = [address.city, address.region].map((area) => area.toLowerCase());
  return !areas.some((area) => excludedAreas.includes(area));
}

export interface DeliverySlot {
  day: string;
  time: string;
  isExpress: boolean;
}

/** Items that are delivered together: same seller and shipping class. */
export interface Shipment {
  id: string;
  seller: Seller;
  shippingClass: NonNullable<Product['shippingClass']>;
  lines: PricedLine[];
  /** The delivery date if the customer selects no slot. */
  expectedOn: string;
  /** Available slots. Empty for small parcels. */
  days: { day: string; isExpress: boolean; times: string[] }[];
  /** Undefined if the booked day has passed. */
  bookedSlot?: DeliverySlot;
}

const shipmentIdOf = ({ sellerId, shippingClass = 'CR' }: Product) =>
  `${sellerId}-${shippingClass}`;

/**
 * Removes the slots of shipments that have no more lines. Items added later would otherwise get an
 * express slot without the customer’s choice.
 */
export function bookedSlotsOf(shop: Shop, { times, lines }: Cart): Cart['times'] {
  const shipments = lines.flatMap(({ sku }) => {
    const product = findProduct(shop, sku);
    return product ? shipmentIdOf(product) : [];
  });
  return (
    times && Object.fromEntries(Object.entries(times).filter(([id]) => shipments.includes(id)))
  );
}

export function planShipments(shop: Shop, cart: Cart, lines: PricedLine[]): Shipment[] {
  const isPickup = cart.delivery === 'clickandcollect';
  const shippingClassOf = ({ product }: PricedLine) =>
    isPickup ? 'CR' : (product.shippingClass ?? 'CR');
  const idOf = (line: PricedLine) =>
    shipmentIdOf({ ...line.product, shippingClass: shippingClassOf(line) });

  return [...new Set(lines.map(idOf))].map((id) => {
    const shipmentLines = lines.filter((line) => idOf(line) === id);
    const firstLine = shipmentLines[0]!;
    const shipment = {
      sellerId: firstLine.product.sellerId,
      shippingClass: shippingClassOf(firstLine),
    };
    const bookedSlot = cart.times?.[id];
    const days = availableDeliveryDays(shop, shipment).map((day, index) => ({
      day,
      // The charge for a booked day doesn’t change as it gets closer.
      isExpress: day === bookedSlot?.day ? bookedSlot.isExpress : index === 0,
      times: timeSlotsOn(day),
    }));

    return {
      id,
      seller: findSeller(shipment.sellerId)!,
      shippingClass: shipment.shippingClass,
      lines: shipmentLines,
      expectedOn: defaultDeliveryDay(shop, shipment),
      days,
      bookedSlot: days.some(({ day }) => day === bookedSlot?.day) ? bookedSlot : undefined,
    };
  });
}
