import { skuOf } from '../../data/products';
import { text } from '../../data/text';
import { stockOf } from '../catalogue';
import { toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country, Text } from '../types';
import type { Cart } from '.';
import { priceLines } from './pricing';
import type { CartLine, PricedLine } from './pricing';
import type { PromotionRule } from './promotions';
import { isDeliverable } from './shipping';
import { availableQtyByLine } from './stock';

/** The free gift for orders over a minimum value. Customers in Qatar pay a reduced price. */
const gift = {
  id: 'home-gift',
  name: text('Your gift', 'هديتك'),
  badge: text('Deal of the day', 'صفقة اليوم'),
  from: { ae: 1000, qa: 1000, bh: 100, om: 100 },
  price: { ae: 0, qa: 9, bh: 0, om: 0 },
  choice: [
    { sku: skuOf('plant', 'cactus'), qty: 1 },
    { sku: skuOf('vase', 'white'), qty: 1 },
  ],
};

interface GiftOffer {
  isEarned: boolean;
  /** The amount to add to the cart to qualify. */
  missing: MinorUnits;
  price: MinorUnits;
  badge: Text;
  /** Quantities that can still be added. */
  available: { sku: string; qty: number }[];
}

/** Returns undefined if no gift is in stock and deliverable. */
export function findGiftOffer(shop: Shop, cart: Cart): GiftOffer | undefined {
  const { lines, country } = cart;
  const missing = missingAmountFor(priceLines(shop, lines, country), country);
  const available = gift.choice
    .filter(({ sku }) => stockOf(shop, sku, country) > 0 && isDeliverable(shop, cart, sku))
    .map(({ sku, qty }) => {
      const inCart = lines.find((line) => line.sku === sku)?.qty ?? 0;
      return { sku, qty: Math.max(0, Math.min(qty, stockOf(shop, sku, country)) - inCart) };
    });
  if (available.length === 0) return undefined;
  const price = toMinorUnits(gift.price[country], country);
  return { isEarned: missing === 0, missing, price, badge: gift.badge, available };
}

/** Whether a new cart line is a free gift. */
export function qualifiesAsGift(
  shop: Shop,
  cart: Cart,
  { sku, qty }: Pick<CartLine, 'sku' | 'qty'>,
) {
  const { isEarned, price, available = [] } = findGiftOffer(shop, cart) ?? {};
  return (
    isEarned === true &&
    price === 0 &&
    available.some((each) => each.sku === sku && each.qty >= qty)
  );
}

const isGiftFree = (country: Country) => gift.price[country] === 0;

/** Customers keep a gift even if prices have dropped since. */
const missingAmountFor = (lines: PricedLine[], country: Country): MinorUnits =>
  lines.some(({ line }) => line.isGift)
    ? 0
    : Math.max(0, toMinorUnits(gift.from[country], country) - qualifyingTotalOf(lines));

/** Gifts don’t count towards the minimum value. */
const qualifyingTotalOf = (lines: PricedLine[]): MinorUnits =>
  lines.reduce((sum, line) => sum + line.subTotal - giftQtyOf(line.line) * line.price, 0);

/** How many of a line’s items can be gifts. */
const giftQtyOf = ({ sku, qty }: Pick<CartLine, 'sku' | 'qty'>): number =>
  Math.min(qty, gift.choice.find((choice) => choice.sku === sku)?.qty ?? 0);

/** Discounts gifts in carts that qualify. */
export const giftPromotion: PromotionRule = {
  find(lines, country) {
    if (missingAmountFor(lines, country) > 0) return [];
    const { id, name } = gift;
    const price = toMinorUnits(gift.price[country], country);
    return lines
      .filter((line) => giftQtyOf(line.line) > 0)
      .map((line) => ({
        shares: [{ line, saving: giftQtyOf(line.line) * Math.max(0, line.price - price) }],
        promotion: { id, name, rule: 'freebie', canAddMore: false, addMoreFrom: [] },
      }));
  },
};

/** Removes gifts, but keeps items of the same product that are paid for. */
export const withoutGifts = (lines: CartLine[]): CartLine[] =>
  lines.flatMap((line) => {
    if (!line.isGift) return line;
    const qty = line.qty - giftQtyOf(line);
    return qty > 0 ? { ...line, qty, isGift: false } : [];
  });

/** Removes gifts if the new lines no longer qualify for them. */
export function dropUnearnedGifts(
  shop: Shop,
  { lines, country }: Pick<Cart, 'lines' | 'country'>,
  newLines: CartLine[],
): CartLine[] {
  const [before, after] = [lines, newLines].map((each) =>
    qualifyingTotalOf(priceLines(shop, each, country)),
  );
  const isEarned = after! >= Math.min(before!, toMinorUnits(gift.from[country], country));
  return isEarned ? newLines : withoutGifts(newLines);
}

/**
 * Removes gifts that are out of stock or can’t be delivered. If the customer also buys the same
 * product, the line stays and shows a warning.
 */
export function dropUnavailableGifts(shop: Shop, cart: Cart): CartLine[] {
  const { lines, country } = cart;
  const availableQty = availableQtyByLine(shop, lines, country);
  return lines.flatMap((line) => {
    const isAvailable =
      availableQty.get(line._id)! >= giftQtyOf(line) && isDeliverable(shop, cart, line.sku);
    const hasPaidItems = line.qty > giftQtyOf(line);
    return isGiftFree(country) && (isAvailable || hasPaidItems) ? line : withoutGifts([line]);
  });
}
