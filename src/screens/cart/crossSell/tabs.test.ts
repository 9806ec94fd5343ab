import type { CartOutput } from '#/core/records/cart';

import { getCategoriesInCart, getCrossSellTabs } from './tabs';

const cart = (...aisles: (string | null)[]) =>
  ({ items: aisles.map((categoryLevel2) => ({ product: { categoryLevel2 } })) }) as CartOutput;
const tab = (title: string, plpCategoryId = title) => ({ title, plpCategoryId });
const offers = {
  Bedroom: { tabs: [tab('Linen'), tab('Lamps', 'bedside')] },
  Dining: { tabs: [tab('Lamps', 'pendants'), tab('Plates')] },
  Office: null,
};

test('each aisle of the cart brings its tabs once, in the order of the cart', () => {
  const titlesFor = (...aisles: (string | null)[]) =>
    getCrossSellTabs(getCategoriesInCart(cart(...aisles)), offers).map(
      ({ plpCategoryId }) => plpCategoryId,
    );
  expect(titlesFor('Dining', null, 'Bedroom', 'Dining')).toEqual(['pendants', 'Plates', 'Linen']);
  expect(titlesFor('Office', 'Garden')).toEqual([]);
});
