import type { Shop } from '../state';
import type { Cart } from '.';
import { linesWithout, mergeLines, sellersWithAssembly, setCartLines } from './lines';
import { tryCoupon } from './totals';

interface MergedCarts {
  /** Takes precedence. */
  newer: Cart;
  older: Cart;
}

/** Merges two carts of the same customer into `cart`, which can be either of them. */
export function mergeCartContents(shop: Shop, cart: Cart, { newer, older }: MergedCarts) {
  const lines = mergeLines(older.lines, newer.lines);
  const coupons = [older.coupon, newer.coupon];
  // The assembly service of products that are in both carts is taken from the newer one.
  const olderSellers = sellersWithAssembly(shop, linesWithout(older.lines, newer.lines));
  Object.assign(cart, {
    ...mergeDelivery(newer, older),
    times: (older.times ?? newer.times) && { ...older.times, ...newer.times },
    payment: newer.payment ?? older.payment,
    email: newer.email ?? older.email,
    coupon: undefined,
    card: newer.card ?? older.card,
    giftCard: newer.giftCard ?? older.giftCard,
    usesPoints: newer.usesPoints ?? older.usesPoints,
    usesWallet: newer.usesWallet ?? older.usesWallet,
    assemblySellers: [
      ...new Set([
        ...newer.assemblySellers,
        ...older.assemblySellers.filter((seller) => olderSellers.includes(seller)),
      ]),
    ],
  } satisfies Partial<Cart>);
  setCartLines(shop, cart, lines);
  for (const code of coupons) if (code) tryCoupon(shop, cart, code);
}

/** Uses the newer cart’s delivery method, unless that cart is empty. */
function mergeDelivery(newer: Cart, older: Cart) {
  const { delivery } = newer.lines.length > 0 ? newer : older;
  const source = [newer, older].find((cart) => cart.address && cart.delivery === delivery);
  return { delivery, address: source?.address, storeCode: source?.storeCode };
}
