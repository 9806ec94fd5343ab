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
  /** Looks at the lines that no other promotion has taken. */
  find(open: PricedLine[], country: Country, shop: Shop): Offer[];
  /** What the cards of a product say of it. */
  badgeOn?(product: CatalogueProduct): Text | undefined;
}

/** Lines that belong together, and what each of them saves by that. */
interface Offer {
  shares: { line: PricedLine; saving: MinorUnits }[];
  promotion?: Promotion;
}

/** Every promotion; the first one that saves something has its lines for itself. */
const rules: PromotionRule[] = [
  giftPromotion,
  setFor({ set: '70200', off: 10 }),
  oneOfTwo({
    id: 'towels-1-1',
    name: text('Towels: buy one, get one free', 'المناشف: اشترِ واحدة واحصل على أخرى مجاناً'),
    badge: text('Buy 1, get 1 free', 'اشترِ 1 واحصل على 1 مجاناً'),
    shelf: 'bath/textiles/towels',
  }),
];

export const promotionBadgeOf = (product: CatalogueProduct): Text | undefined =>
  rules.flatMap(({ badgeOn }) => badgeOn?.(product) ?? [])[0];

/** The order in which goods were chosen makes no difference. */
export function applyPromotions(shop: Shop, lines: PricedLine[], country: Country) {
  const taken = new Set<PricedLine>();
  // What only invites to buy more waits until every offer that holds has its lines.
  for (const isSaving of [true, false]) {
    for (const { find } of rules) {
      const open = lines.filter((line) => !taken.has(line));
      for (const { shares, promotion } of find(open, country, shop)) {
        if (shares.some(({ saving }) => saving > 0) !== isSaving) continue;
        for (const { line, saving } of shares) {
          Object.assign(line, { discount: saving, promotion });
          taken.add(line);
        }
      }
    }
  }
}

/** A set at a better price, also when its pieces were chosen one by one. */
function setFor({ set: sku, off }: { set: string; off: number }): PromotionRule {
  return {
    find(open, country, shop) {
      const set = findProduct(shop, sku);
      const pieces = (set?.members ?? []).flatMap((member) => {
        const line = open.find((each) => each.line.sku === member.sku);
        return line ? { line, quantity: member.quantity } : [];
      });
      if (!set?.members) return [];

      const price = toMinorUnits(set.prices[country].special * (1 - off / 100), country);
      const times =
        pieces.length < set.members.length
          ? 0
          : Math.min(...pieces.map(({ line, quantity }) => Math.floor(line.line.qty / quantity)));
      const worths = pieces.map(({ line, quantity }) => line.price * quantity * times);
      const worth = worths.reduce((sum, each) => sum + each, 0);
      const savings = allocate(Math.max(0, worth - price * times), worths);

      return [
        {
          shares: open
            .filter(({ line }) => line.sku === sku)
            .map((line) => ({ line, saving: Math.round((line.subTotal * off) / 100) })),
        },
        {
          shares: pieces.map(({ line }, index) => ({ line, saving: savings[index] ?? 0 })),
          promotion: {
            id: sku,
            name: set.name,
            rule: 'combo',
            canAddMore: times === 0,
            addMoreFrom: [],
            price,
            image: set.images[0],
          },
        },
      ];
    },
  };
}

/** Of two goods from one shelf, the cheaper one is free. */
function oneOfTwo({ shelf, badge, ...offer }: OneOfTwo): PromotionRule {
  return {
    badgeOn: ({ design }) => (design.category === shelf ? badge : undefined),
    find(open) {
      const lines = open.filter(({ product }) => product.design.category === shelf);
      const pieces = lines
        .flatMap((line) => Array.from({ length: line.line.qty }, () => line))
        .sort(
          (one, other) => other.price - one.price || one.line.sku.localeCompare(other.line.sku),
        );
      const free = pieces.filter((_, index) => index % 2 === 1);
      const canAddMore = pieces.length % 2 === 1;

      return [
        {
          shares: lines.map((line) => ({
            line,
            saving: line.price * free.filter((piece) => piece === line).length,
          })),
          promotion: { ...offer, rule: 'bogo', canAddMore, addMoreFrom: [shelf] },
        },
      ];
    },
  };
}

interface OneOfTwo {
  id: string;
  name: Text;
  badge: Text;
  shelf: CategoryPath;
}
