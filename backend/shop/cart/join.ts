import type { Shop } from '../state';
import type { Cart } from '.';
import { assemblersOf, joinLines, keepLines } from './lines';
import { tryCoupon } from './totals';

interface Joining {
  /** What was chosen last: where both carts have made up their minds, this one counts. */
  newer: Cart;
  older: Cart;
}

/** Two carts of one shopper become one, in the place of `cart`: it has the goods and choices of both. */
export function joinCarts(shop: Shop, cart: Cart, { newer, older }: Joining) {
  const lines = joinLines(older.lines, newer.lines);
  const coupons = [older.coupon, newer.coupon];
  const decided = assemblersOf(shop, newer.lines);
  Object.assign(cart, {
    ...destinationOf(newer, older),
    times: (older.times ?? newer.times) && { ...older.times, ...newer.times },
    payment: newer.payment ?? older.payment,
    email: newer.email ?? older.email,
    coupon: undefined,
    card: newer.card ?? older.card,
    giftCard: newer.giftCard ?? older.giftCard,
    usesPoints: newer.usesPoints ?? older.usesPoints,
    usesWallet: newer.usesWallet ?? older.usesWallet,
    assembly: [...newer.assembly, ...older.assembly.filter((seller) => !decided.includes(seller))],
  } satisfies Partial<Cart>);
  keepLines(shop, cart, lines);
  for (const code of coupons) if (code) tryCoupon(shop, cart, code);
}

/** Whoever has chosen goods for their home is not led to a store by an earlier cart. */
function destinationOf(newer: Cart, older: Cart) {
  const { delivery } = newer.lines.length > 0 ? newer : older;
  const known = [newer, older].find((cart) => cart.address && cart.delivery === delivery);
  return { delivery, address: known?.address, storeCode: known?.storeCode };
}
