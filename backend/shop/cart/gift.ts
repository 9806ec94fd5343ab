import { skuOf } from '../../data/products';
import { text } from '../../data/text';
import { stockOf } from '../catalogue';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Cart } from '.';
import { priceLines } from './pricing';
import type { CartLine, PricedLine } from './pricing';

/** The free gift for orders over a minimum value. Customers in Qatar pay a reduced price. */
const gift = {
  id: 'home-gift',
  name: text('Your gift', 'هديتك'),
  badge: text('Deal of the day', 'صفقة اليوم'),
  from: { ae: 1000, qa: 1000, bh: 100, om: 100 },
  price: { ae: 0, qa: 9, bh: 0, om: 0 },
  skus: [skuOf('plant', 'cactus'), skuOf('vase', 'white')],
};

const giftPriceIn = (country: Country): MinorUnits => toMinorUnits(gift.price[country], country);

/** The amount to add to the cart to qualify. Gifts don’t count towards it. */
function missingAmountFor(shop: Shop, { lines, country }: Cart): MinorUnits {
  const otherLines = lines.filter(({ isGift }) => !isGift);
  const total = priceLines(shop, otherLines, country).reduce((sum, line) => sum + line.subTotal, 0);
  return Math.max(0, toMinorUnits(gift.from[country], country) - total);
}

export function findGiftOffer(shop: Shop, cart: Cart) {
  const { lines, country } = cart;
  const missing = missingAmountFor(shop, cart);
  return {
    isEarned: missing === 0,
    missing,
    price: giftPriceIn(country),
    badge: gift.badge,
    /** The quantities that can be added. */
    products: gift.skus.map((sku) => ({
      sku,
      qty: lines.some((line) => line.sku === sku) ? 0 : Math.min(1, stockOf(shop, sku, country)),
    })),
  };
}

/** Whether a product is a gift if it’s added to the cart. */
export const isGiftFor = (shop: Shop, cart: Cart, sku: string): boolean =>
  gift.skus.includes(sku) && missingAmountFor(shop, cart) === 0;

/** Only the first item of a gift’s line is free. */
export function applyGift(lines: PricedLine[], country: Country) {
  const { id, name } = gift;
  for (const priced of lines.filter(({ line }) => line.isGift)) {
    priced.discount = priced.price - giftPriceIn(country);
    priced.promotion = { id, name, rule: 'freebie', canAddMore: false, addMoreFrom: [] };
  }
}

/** Keeps other items of the same product. */
export const withoutGifts = (lines: CartLine[]): CartLine[] =>
  lines
    .map((line) => (line.isGift ? { ...line, qty: line.qty - 1, isGift: false } : line))
    .filter(({ qty }) => qty > 0);

export function dropUnearnedGifts(shop: Shop, cart: Cart) {
  if (missingAmountFor(shop, cart) > 0) cart.lines = withoutGifts(cart.lines);
}
