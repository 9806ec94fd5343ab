import type { BillEntry } from '../bill';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Country } from '../types';
import type { Cart } from '.';
import { isAssemblyCharged } from './pricing';
import type { PricedLine } from './pricing';
import type { SellerCart, Shipment } from './shipping';

interface Charged {
  cart: Cart;
  lines: PricedLine[];
  sellers: SellerCart[];
  shipments: Shipment[];
}

/** Everything that an order costs besides its goods, with the goods that cause it. */
const charges: ((order: Charged) => BillEntry[])[] = [
  ({ lines }) =>
    lines.flatMap(({ line, options }) =>
      options.map(({ total }) => ({ kind: 'installation', amount: total, line: line._id })),
    ),

  ({ sellers }) =>
    sellers.map(({ lines, shipping }) => ({
      kind: 'shipping',
      amount: shipping,
      causedBy: causesIn(lines),
    })),

  ({ cart, sellers }) =>
    sellers
      .filter(({ seller }) => cart.assemblySellers.includes(seller.id))
      .map(({ lines, assembly }) => ({
        kind: 'assembly',
        amount: assembly,
        causedBy: causesIn(lines.filter(isAssemblyCharged)),
      })),

  // Once for the whole order, however many of its shipments hurry.
  ({ cart, shipments }) => {
    const hurried = shipments.filter(({ bookedSlot }) => bookedSlot?.isExpress);
    const causes = causesIn(hurried.flatMap(({ lines }) => lines));
    return hurried.length > 0
      ? [{ kind: 'express', amount: expressCharge(cart.country), causedBy: causes }]
      : [];
  },
];

/** A gift causes nothing where it only comes along. */
function causesIn(lines: PricedLine[]): string[] {
  const paid = lines.filter(
    ({ subTotal, discount, promotion }) => promotion?.rule !== 'freebie' || discount < subTotal,
  );
  return (paid.length > 0 ? paid : lines).map(({ line }) => line._id);
}

export const chargesFor = (order: Charged): BillEntry[] =>
  charges.flatMap((charge) => charge(order));

export const expressCharge = (country: Country): MinorUnits =>
  toMinorUnits({ ae: 50, bh: 5, qa: 50, om: 5 }[country], country);
