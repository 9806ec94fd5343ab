/*
 * Fills in `discount` and `promotion` on lines that are already priced, changing them in place and
 * returning nothing. Gifts come first, then the percentage off a fixed product set, then the free
 * towels. The set and towel rules assign `discount` instead of adding to it, so on a shared line
 * the later rule would replace the earlier amount.
 */
import type { CatalogueProduct } from '../../data/products';
import { text } from '../../data/text';
import { findProduct } from '../catalogue';
import { toMinorUnits } from '../money';
import type { Shop } from '../state';
import type { Country, Text } from '../types';
import { applyGift } from './gift';
import type { PricedLine } from './pricing';

/** Sets the discount and the promotion of each line. No product is in two promotions. */
export function applyPromotions(shop: Shop, lines: PricedLine[], country: Country) {
  applyGift(lines, country);
  applySetDiscount(shop, lines, country);
  applyBuyOneGetOne(lines);
}

const discountedSet = { sku: '70200', percentOff: 10 };

/** The set costs less, also if its items are added one by one. */
function applySetDiscount(shop: Shop, lines: PricedLine[], country: Country) {
  const { sku, percentOff } = discountedSet;
  // Looked up for every cart, even one without any item of the set, so the catalogue must contain
  // this SKU.
  const { members = [], name, prices, images } = findProduct(shop, sku)!;
  const findLine = (memberSku: string) => lines.find(({ line }) => line.sku === memberSku);
  // The scarcest member decides: with 5 of an item needed twice and 1 of an item needed once,
  // min(2, 1) gives one complete set. A missing member gives 0.
  const setCount = Math.min(
    ...members.map((member) => Math.floor((findLine(member.sku)?.line.qty ?? 0) / member.quantity)),
  );

  for (const { sku: memberSku, quantity } of members) {
    const line = findLine(memberSku);
    if (!line) continue;
    // Only items that complete a set are discounted. At a price of 5000, two per set and one set,
    // 10% off is 1000, however many more are in the line.
    line.discount = Math.round((line.price * quantity * setCount * percentOff) / 100);
    line.promotion = {
      id: sku,
      name,
      rule: 'combo',
      canAddMore: setCount === 0,
      addMoreFrom: [],
      price: toMinorUnits(prices[country].special * (1 - percentOff / 100), country),
      image: images[0],
    };
  }
  const setLine = findLine(sku);
  if (setLine) setLine.discount = Math.round((setLine.subTotal * percentOff) / 100);
}

const buyOneGetOne = {
  id: 'towels-1-1',
  name: text('Towels: buy one, get one free', 'المناشف: اشترِ واحدة واحصل على أخرى مجاناً'),
  badge: text('Buy 1, get 1 free', 'اشترِ 1 واحصل على 1 مجاناً'),
  category: 'bath/textiles/towels',
};

const isBuyOneGetOne = ({ design }: CatalogueProduct) => design.category === buyOneGetOne.category;

/** The badge on product cards. */
export const promotionBadgeOf = (product: CatalogueProduct): Text | undefined =>
  isBuyOneGetOne(product) ? buyOneGetOne.badge : undefined;

/** The cheaper one of two items is free. */
function applyBuyOneGetOne(allLines: PricedLine[]) {
  const lines = allLines.filter(({ product }) => isBuyOneGetOne(product));
  // One entry per item, dearest first, so that pairs can span lines. Prices 50, 40 and 30 make the
  // 40 free, and the 30 waits for a partner.
  const items = lines
    .flatMap((line) => Array.from({ length: line.line.qty }, () => line))
    .sort((a, b) => b.price - a.price);
  for (const line of lines) {
    // Entries are references to their line, so identity tells which free items belong to it.
    const freeItems = items.filter((item, index) => item === line && index % 2 === 1);
    line.discount = line.price * freeItems.length;
    line.promotion = {
      id: buyOneGetOne.id,
      name: buyOneGetOne.name,
      rule: 'bogo',
      canAddMore: items.length % 2 === 1,
      addMoreFrom: [buyOneGetOne.category],
    };
  }
}
