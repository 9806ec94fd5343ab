import type { Shop } from '../state';
import type { Cart } from '.';
import { joinLines, keepLines } from './lines';
import { tryCoupon } from './totals';

interface Joining {
  /** What was chosen last: where both carts have made up their minds, this one counts. */
  newer: Cart;
  older: Cart;
}

/** Two carts of one shopper become one, in the place of `cart`: it has the goods and choices of both. */
export function joinCarts(shop: Shop, cart: Cart, { newer, older }: Joining) {
  const isPlanned = newer.address || newer.delivery === 'clickandcollect';
  const { address, delivery, storeCode } = isPlanned ? newer : older;
  const lines = joinLines(shop, older.lines, newer.lines);
  const coupons = [older.coupon, newer.coupon];
  Object.assign(cart, {
    address,
    delivery,
    storeCode,
    times: (older.times ?? newer.times) && { ...older.times, ...newer.times },
    payment: newer.payment ?? older.payment,
    email: newer.email ?? older.email,
    coupon: undefined,
    card: newer.card ?? older.card,
    giftCard: newer.giftCard ?? older.giftCard,
    usesPoints: newer.usesPoints ?? older.usesPoints,
    usesWallet: newer.usesWallet ?? older.usesWallet,
    assembly: [...new Set([...older.assembly, ...newer.assembly])],
  } satisfies Partial<Cart>);
  keepLines(shop, cart, lines);
  for (const code of coupons) if (code) tryCoupon(shop, cart, code);
}
