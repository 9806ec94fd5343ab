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

/** What a cart earns from a certain value on; in Qatar it costs a little. */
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
  /** What is still to be spent for it. */
  missing: MinorUnits;
  price: MinorUnits;
  badge: Text;
  /** How many of each the cart may still take. */
  available: { sku: string; qty: number }[];
}

/** Nothing is offered when no gift could come to this shopper. */
export function findGiftOffer(shop: Shop, cart: Cart): GiftOffer | undefined {
  const { lines, country } = cart;
  const missing = missingFor(priceLines(shop, lines, country), country);
  const available = gift.choice
    .filter(({ sku }) => stockOf(shop, sku, country) > 0 && isDeliverable(shop, cart, sku))
    .map(({ sku, qty }) => {
      const taken = lines.find((line) => line.sku === sku)?.qty ?? 0;
      return { sku, qty: Math.max(0, Math.min(qty, stockOf(shop, sku, country)) - taken) };
    });
  if (available.length === 0) return undefined;
  const price = toMinorUnits(gift.price[country], country);
  return { isEarned: missing === 0, missing, price, badge: gift.badge, available };
}

/** Whether a product that is put into the cart now comes as its free gift. */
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

const isFreeIn = (country: Country) => gift.price[country] === 0;

/** Who holds a gift has earned it, also when the goods cost less by now. */
const missingFor = (lines: PricedLine[], country: Country): MinorUnits =>
  lines.some(({ line }) => line.isGift)
    ? 0
    : Math.max(0, toMinorUnits(gift.from[country], country) - spentOn(lines));

/** What is a gift does not help to earn it. */
const spentOn = (lines: PricedLine[]): MinorUnits =>
  lines.reduce((sum, { line, subTotal, price }) => sum + subTotal - giftsIn(line) * price, 0);

/** How many pieces of a line can be gifts. */
const giftsIn = ({ sku, qty }: Pick<CartLine, 'sku' | 'qty'>): number =>
  Math.min(qty, gift.choice.find((choice) => choice.sku === sku)?.qty ?? 0);

/** Whoever has earned a gift and has it in the cart need not pay for it. */
export const giftPromotion: PromotionRule = {
  find(open, country) {
    if (missingFor(open, country) > 0) return [];
    const { id, name } = gift;
    const price = toMinorUnits(gift.price[country], country);
    return open
      .filter(({ line }) => giftsIn(line) > 0)
      .map((line) => ({
        shares: [{ line, saving: giftsIn(line.line) * Math.max(0, line.price - price) }],
        promotion: { id, name, rule: 'freebie', canAddMore: false, addMoreFrom: [] },
      }));
  },
};

/** The lines without what was taken as a gift: more of the same may have been bought. */
export const withoutGifts = (lines: CartLine[]): CartLine[] =>
  lines.flatMap((line) => {
    if (!line.isGift) return line;
    const qty = line.qty - giftsIn(line);
    return qty > 0 ? { ...line, qty, isGift: false } : [];
  });

/**
 * Who takes goods out of the cart and no longer earns its gifts gives them back, but keeps what is
 * paid for.
 */
export function dropUnearnedGifts(
  shop: Shop,
  { lines, country }: Pick<Cart, 'lines' | 'country'>,
  next: CartLine[],
): CartLine[] {
  const [before, after] = [lines, next].map((each) => spentOn(priceLines(shop, each, country)));
  const isEarned = after! >= Math.min(before!, toMinorUnits(gift.from[country], country));
  return isEarned ? next : withoutGifts(next);
}

/**
 * The lines without the gifts that have sold out, or that do not go where the order goes. Where more of
 * the same was bought, the shopper decides about all of it.
 */
export function dropUnavailableGifts(shop: Shop, cart: Cart): CartLine[] {
  const { lines, country } = cart;
  const left = availableQtyByLine(shop, lines, country);
  return lines.flatMap((line) => {
    const isPossible = left.get(line._id)! >= giftsIn(line) && isDeliverable(shop, cart, line.sku);
    const isBoughtToo = line.qty > giftsIn(line);
    return isFreeIn(country) && (isPossible || isBoughtToo) ? line : withoutGifts([line]);
  });
}
