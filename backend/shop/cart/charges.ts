import type { Entry } from '../bill';
import { toCoins } from '../money';
import type { Coins } from '../money';
import type { Country } from '../types';
import type { Cart } from '.';
import type { PricedLine } from './pricing';
import type { SellerShare, Shipment } from './shipping';

interface Charged {
  cart: Cart;
  lines: PricedLine[];
  sellers: SellerShare[];
  shipments: Shipment[];
}

/** Everything that an order costs besides its goods. */
const charges: ((order: Charged) => Entry[])[] = [
  ({ lines }) =>
    lines.flatMap(({ line, options }) =>
      options.map(({ total }) => ({ kind: 'installation', amount: total, line: line._id })),
    ),

  ({ sellers }) =>
    sellers.map(({ seller, shipping }) => ({
      kind: 'shipping',
      amount: shipping,
      seller: seller.id,
    })),

  ({ cart, sellers }) =>
    sellers
      .filter(({ seller }) => cart.assembly.includes(seller.id))
      .map(({ seller, assembly }) => ({ kind: 'assembly', amount: assembly, seller: seller.id })),

  // Once for the whole order, however many of its shipments hurry.
  ({ cart, shipments }) =>
    shipments.some(({ chosen }) => chosen?.isExpress)
      ? [{ kind: 'express', amount: expressCharge(cart.country) }]
      : [],
];

export const chargesFor = (order: Charged): Entry[] => charges.flatMap((charge) => charge(order));

export const expressCharge = (country: Country): Coins =>
  toCoins({ ae: 50, bh: 5, qa: 50, om: 5 }[country], country);
