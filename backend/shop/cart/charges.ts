import type { BillEntry } from '../bill';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Country } from '../types';
import type { Cart } from '.';
import { isAssemblyCharged, isGiftLine } from './pricing';
import type { PricedLine } from './pricing';
import type { SellerCart, Shipment } from './shipping';

interface PricedOrder {
  cart: Cart;
  lines: PricedLine[];
  sellers: SellerCart[];
  shipments: Shipment[];
}

/** Charges besides the items, each with the lines that cause it. */
const chargeRules: ((order: PricedOrder) => BillEntry[])[] = [
  ({ lines }) =>
    lines.flatMap(({ line, options }) =>
      options.map(({ total }) => ({ kind: 'installation', amount: total, line: line._id })),
    ),

  ({ sellers }) =>
    sellers.map(({ lines, shipping }) => ({
      kind: 'shipping',
      amount: shipping,
      causedBy: causingLineIds(lines),
    })),

  ({ cart, sellers }) =>
    sellers
      .filter(({ seller }) => cart.assemblySellers.includes(seller.id))
      .map(({ lines, assembly }) => ({
        kind: 'assembly',
        amount: assembly,
        causedBy: causingLineIds(lines.filter(isAssemblyCharged)),
      })),

  // Charged once per order, not per shipment.
  ({ cart, shipments }) => {
    const expressShipments = shipments.filter(({ bookedSlot }) => bookedSlot?.isExpress);
    const lineIds = causingLineIds(expressShipments.flatMap(({ lines }) => lines));
    return expressShipments.length > 0
      ? [{ kind: 'express', amount: expressCharge(cart.country), causedBy: lineIds }]
      : [];
  },
];

/** Gifts don’t cause a charge unless there’s nothing else. */
function causingLineIds(lines: PricedLine[]): string[] {
  const paidLines = lines.filter((line) => !isGiftLine(line));
  return (paidLines.length > 0 ? paidLines : lines).map(({ line }) => line._id);
}

export const chargesFor = (order: PricedOrder): BillEntry[] =>
  chargeRules.flatMap((getEntries) => getEntries(order));

export const expressCharge = (country: Country): MinorUnits =>
  toMinorUnits({ ae: 50, bh: 5, qa: 50, om: 5 }[country], country);
