import { skuOf } from '../../data/products';
import { text } from '../../data/text';
import { findProduct } from '../catalogue';
import { toCoins } from '../money';
import type { Coins } from '../money';
import type { Shop } from '../state';
import type { Country, Text } from '../types';
import { priceLine } from './pricing';
import type { CartLine, PricedLine } from './pricing';
import type { Rule } from './promotions';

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
  missing: Coins;
  price: Coins;
  badge: Text;
  /** How many of each the cart may still take. */
  left: { sku: string; qty: number }[];
}

export function offerGift(shop: Shop, lines: CartLine[], country: Country): GiftOffer {
  const priced = lines.flatMap((line) => {
    const product = findProduct(shop, line.sku);
    return product ? [priceLine(line, product, country)] : [];
  });
  const missing = missingFor(priced, country);
  return {
    isEarned: missing === 0,
    missing,
    price: toCoins(gift.price[country], country),
    badge: gift.badge,
    left: gift.choice.map(({ sku, qty }) => {
      const taken = lines.find((line) => line.sku === sku);
      return { sku, qty: Math.max(0, qty - (taken?.qty ?? 0)) };
    }),
  };
}

/** What is a gift does not help to earn it. */
function missingFor(lines: PricedLine[], country: Country): Coins {
  const spent = lines.reduce(
    (sum, { line, subTotal, price }) => sum + subTotal - giftsIn(line) * price,
    0,
  );
  return Math.max(0, toCoins(gift.from[country], country) - spent);
}

const giftsIn = ({ sku, qty }: CartLine): number =>
  Math.min(qty, gift.choice.find((choice) => choice.sku === sku)?.qty ?? 0);

/** Whoever has earned a gift and has it in the cart need not pay for it. */
export const gifts: Rule = {
  find(open, country) {
    if (missingFor(open, country) > 0) return [];
    const { id, name } = gift;
    const price = toCoins(gift.price[country], country);
    return open
      .filter(({ line }) => giftsIn(line) > 0)
      .map((line) => ({
        shares: [{ line, saving: giftsIn(line.line) * Math.max(0, line.price - price) }],
        promotion: { id, name, rule: 'freebie', canAddMore: false, addMoreFrom: [] },
      }));
  },
};

/** Whether a product that is put into the cart now comes as its gift. */
export const isGiftFor = (shop: Shop, lines: CartLine[], sku: string, country: Country) =>
  gift.choice.some((choice) => choice.sku === sku) && offerGift(shop, lines, country).isEarned;

/** A cart that no longer earns its gifts gives them back, but keeps what is paid for. */
export function settleGifts(shop: Shop, lines: CartLine[], country: Country): CartLine[] {
  if (offerGift(shop, lines, country).isEarned) return lines;
  return lines
    .map((line) => (line.isGift ? { ...line, qty: line.qty - giftsIn(line), isGift: false } : line))
    .filter(({ qty }) => qty > 0);
}
