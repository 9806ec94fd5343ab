import type { Entry } from '../bill';
import { toCoins } from '../money';
import type { Coins } from '../money';
import type { Country } from '../types';
import type { Cart } from '.';
import { isAssemblyCharged } from './pricing';
import type { PricedLine } from './pricing';
import type { SellerShare, Shipment } from './shipping';

interface Charged {
  cart: Cart;
  lines: PricedLine[];
  sellers: SellerShare[];
  shipments: Shipment[];
}

/** Everything that an order costs besides its goods, with the goods that cause it. */
const charges: ((order: Charged) => Entry[])[] = [
  ({ lines }) =>
    lines.flatMap(({ line, options }) =>
      options.map(({ total }) => ({ kind: 'installation', amount: total, line: line._id })),
    ),

  ({ sellers }) =>
    sellers.map(({ lines, shipping }) => ({
      kind: 'shipping',
      amount: shipping,
      causes: causesIn(lines),
    })),

  ({ cart, sellers }) =>
    sellers
      .filter(({ seller }) => cart.assembly.includes(seller.id))
      .map(({ lines, assembly }) => ({
        kind: 'assembly',
        amount: assembly,
        causes: causesIn(lines.filter(isAssemblyCharged)),
      })),

  // Once for the whole order, however many of its shipments hurry.
  ({ cart, shipments }) => {
    const hurried = shipments.filter(({ chosen }) => chosen?.isExpress);
    const causes = causesIn(hurried.flatMap(({ lines }) => lines));
    return hurried.length > 0
      ? [{ kind: 'express', amount: expressCharge(cart.country), causes }]
      : [];
  },
];

/** A gift causes nothing where it only comes along. */
function causesIn(lines: PricedLine[]): string[] {
  const paid = lines.filter(
    ({ subTotal, saving, promotion }) => promotion?.rule !== 'freebie' || saving < subTotal,
  );
  return (paid.length > 0 ? paid : lines).map(({ line }) => line._id);
}

export const chargesFor = (order: Charged): Entry[] => charges.flatMap((charge) => charge(order));

export const expressCharge = (country: Country): Coins =>
  toCoins({ ae: 50, bh: 5, qa: 50, om: 5 }[country], country);
