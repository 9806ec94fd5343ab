import type { Shop } from '../state';
import type { Cart } from '.';
import { sellersWithAssembly, mergeLines, setCartLines } from './lines';
import { tryCoupon } from './totals';

interface Joining {
  /** What was chosen last: where both carts have made up their minds, this one counts. */
  newer: Cart;
  older: Cart;
}

/** Two carts of one shopper become one, in the place of `cart`: it has the goods and choices of both. */
export function mergeCartContents(shop: Shop, cart: Cart, { newer, older }: Joining) {
  const lines = mergeLines(older.lines, newer.lines);
  const coupons = [older.coupon, newer.coupon];
  const decided = sellersWithAssembly(shop, newer.lines);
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
    assemblySellers: [
      ...newer.assemblySellers,
      ...older.assemblySellers.filter((seller) => !decided.includes(seller)),
    ],
  } satisfies Partial<Cart>);
  setCartLines(shop, cart, lines);
  for (const code of coupons) if (code) tryCoupon(shop, cart, code);
}

/** Whoever has chosen goods for their home is not led to a store by an earlier cart. */
function destinationOf(newer: Cart, older: Cart) {
  const { delivery } = newer.lines.length > 0 ? newer : older;
  const known = [newer, older].find((cart) => cart.address && cart.delivery === delivery);
  return { delivery, address: known?.address, storeCode: known?.storeCode };
}
