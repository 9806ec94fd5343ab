import type { CatalogueProduct } from '../../data/products';
import type { CategoryPath } from '../../data/categories';
import { text } from '../../data/text';
import { findProduct } from '../catalogue';
import { allocate, toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country, Text } from '../types';
import { giftPromotion } from './gift';
import type { PricedLine, Promotion } from './pricing';

export interface PromotionRule {
  /** Finds offers among the lines that no other promotion applies to. */
  find(lines: PricedLine[], country: Country, shop: Shop): Offer[];
  /** The badge on product cards. */
  badgeOn?(product: CatalogueProduct): Text | undefined;
}

/** The lines of an offer and what each of them saves. */
interface Offer {
  shares: { line: PricedLine; saving: MinorUnits }[];
  promotion?: Promotion;
}

/** By priority: a line gets only one promotion. */
const rules: PromotionRule[] = [
  giftPromotion,
  setDiscount({ set: '70200', off: 10 }),
  buyOneGetOne({
    id: 'towels-1-1',
    name: text('Towels: buy one, get one free', 'المناشف: اشترِ واحدة واحصل على أخرى مجاناً'),
    badge: text('Buy 1, get 1 free', 'اشترِ 1 واحصل على 1 مجاناً'),
    category: 'bath/textiles/towels',
  }),
];

export const promotionBadgeOf = (product: CatalogueProduct): Text | undefined =>
  rules.flatMap(({ badgeOn }) => badgeOn?.(product) ?? [])[0];

/** The result doesn’t depend on the order of the lines. */
export function applyPromotions(shop: Shop, lines: PricedLine[], country: Country) {
  const assigned = new Set<PricedLine>();
  // Offers that are still incomplete only get lines that no other offer discounts.
  for (const isSaving of [true, false]) {
    for (const { find } of rules) {
      const available = lines.filter((line) => !assigned.has(line));
      for (const { shares, promotion } of find(available, country, shop)) {
        if (shares.some(({ saving }) => saving > 0) !== isSaving) continue;
        for (const { line, saving } of shares) {
          Object.assign(line, { discount: saving, promotion });
          assigned.add(line);
        }
      }
    }
  }
}

/** A set at a discount, also if its items were added one by one. */
function setDiscount({ set: sku, off: percentOff }: { set: string; off: number }): PromotionRule {
  return {
    find(lines, country, shop) {
      const set = findProduct(shop, sku);
      const setLines = (set?.members ?? []).flatMap((member) => {
        const line = lines.find((each) => each.line.sku === member.sku);
        return line ? { line, quantity: member.quantity } : [];
      });
      if (!set?.members) return [];

      const price = toMinorUnits(set.prices[country].special * (1 - percentOff / 100), country);
      const setCount =
        setLines.length < set.members.length
          ? 0
          : Math.min(...setLines.map(({ line, quantity }) => Math.floor(line.line.qty / quantity)));
      const regularTotals = setLines.map(({ line, quantity }) => line.price * quantity * setCount);
      const regularTotal = regularTotals.reduce((sum, each) => sum + each, 0);
      const savings = allocate(Math.max(0, regularTotal - price * setCount), regularTotals);

      return [
        {
          shares: lines
            .filter(({ line }) => line.sku === sku)
            .map((line) => ({ line, saving: Math.round((line.subTotal * percentOff) / 100) })),
        },
        {
          shares: setLines.map(({ line }, index) => ({ line, saving: savings[index] ?? 0 })),
          promotion: {
            id: sku,
            name: set.name,
            rule: 'combo',
            canAddMore: setCount === 0,
            addMoreFrom: [],
            price,
            image: set.images[0],
          },
        },
      ];
    },
  };
}

/** The cheaper one of two products from the same category is free. */
function buyOneGetOne({ category, badge, ...offer }: BuyOneGetOne): PromotionRule {
  return {
    badgeOn: ({ design }) => (design.category === category ? badge : undefined),
    find(available) {
      const lines = available.filter(({ product }) => product.design.category === category);
      const items = lines
        .flatMap((line) => Array.from({ length: line.line.qty }, () => line))
        .sort((a, b) => b.price - a.price || a.line.sku.localeCompare(b.line.sku));
      const freeItems = items.filter((_, index) => index % 2 === 1);
      const canAddMore = items.length % 2 === 1;

      return [
        {
          shares: lines.map((line) => ({
            line,
            saving: line.price * freeItems.filter((item) => item === line).length,
          })),
          promotion: { ...offer, rule: 'bogo', canAddMore, addMoreFrom: [category] },
        },
      ];
    },
  };
}

interface BuyOneGetOne {
  id: string;
  name: Text;
  badge: Text;
  category: CategoryPath;
}
