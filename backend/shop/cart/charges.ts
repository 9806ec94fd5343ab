/*
 * Turns a priced order into the bill entries that come on top of the items. Each rule gets the
 * whole order and returns a list, possibly an empty one, and `chargesFor` joins the lists in the
 * order of the rules.
 */
import type { BillEntry } from '../bill';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Country } from '../types';
import type { Cart } from '.';
import type { PricedLine } from './pricing';
import type { SellerCart, Shipment } from './shipping';

interface PricedOrder {
  cart: Cart;
  lines: PricedLine[];
  sellers: SellerCart[];
  shipments: Shipment[];
}

/** Charges besides the items. */
const chargeRules: ((order: PricedOrder) => BillEntry[])[] = [
  ({ lines }) =>
    lines.flatMap(({ line, options }) =>
      options.map(({ total }) => ({ kind: 'installation', amount: total, line: line._id })),
    ),

  ({ sellers }) => sellers.map(({ shipping }) => ({ kind: 'shipping', amount: shipping })),

  ({ cart, sellers }) =>
    sellers
      .filter(({ seller }) => cart.assemblySellers.includes(seller.id))
      .map(({ assembly }) => ({ kind: 'assembly', amount: assembly })),

  // Charged once per order, not per shipment.
  ({ cart, shipments }) =>
    shipments.some(({ bookedSlot }) => bookedSlot?.isExpress)
      ? [{ kind: 'express', amount: expressCharge(cart.country) }]
      : [],
];

export const chargesFor = (order: PricedOrder): BillEntry[] =>
  chargeRules.flatMap((getEntries) => getEntries(order));

/**
 * The table is in whole currency units, so the 50 dirhams of `ae` become 5000 minor units. The
 * rules above can refer to this later constant because they run only when `chargesFor` is called.
 */
export const expressCharge = (country: Country): MinorUnits =>
  toMinorUnits({ ae: 50, bh: 5, qa: 50, om: 5 }[country], country);
