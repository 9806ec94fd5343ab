import type { Shop } from '../state';
import type { Cart } from '.';
import { addLines } from './lines';

interface Joining {
  /** What was chosen last: where both carts have made up their minds, this one counts. */
  newer: Cart;
  older: Cart;
}

/** Two carts of one shopper become one, in the place of `cart`: it has the goods and choices of both. */
export function joinCarts(shop: Shop, cart: Cart, { newer, older }: Joining) {
  const lines = [...older.lines, ...newer.lines];
  const isPlanned = newer.address ?? newer.storeCode;
  const { address, delivery, storeCode, times, payment } = isPlanned ? newer : older;
  Object.assign(cart, {
    lines: [],
    address,
    delivery,
    storeCode,
    times,
    payment,
    email: newer.email ?? older.email,
    coupon: newer.coupon ?? older.coupon,
    card: newer.card ?? older.card,
    giftCard: newer.giftCard ?? older.giftCard,
    usesPoints: newer.usesPoints ?? older.usesPoints,
    usesWallet: newer.usesWallet ?? older.usesWallet,
    assembly: [...new Set([...older.assembly, ...newer.assembly])],
  } satisfies Partial<Cart>);
  addLines(shop, cart, lines);
}
