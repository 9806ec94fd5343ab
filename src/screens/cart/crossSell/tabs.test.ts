import type { CartOutput } from '#/core/records/cart';

import { getCategoriesInCart, getCrossSellTabs } from './tabs';

const cart = (...categories: (string | null)[]) =>
  ({ items: categories.map((categoryLevel2) => ({ product: { categoryLevel2 } })) }) as CartOutput;
const tab = (title: string, plpCategoryId = title) => ({ title, plpCategoryId });
const offers = {
  Bedroom: { tabs: [tab('Linen'), tab('Lamps', 'bedside')] },
  Dining: { tabs: [tab('Lamps', 'pendants'), tab('Plates')] },
  Office: null,
};

test('each category in the cart adds its tabs once, in the order of the cart', () => {
  const getTabIds = (...categories: (string | null)[]) =>
    getCrossSellTabs(getCategoriesInCart(cart(...categories)), offers).map(
      ({ plpCategoryId }) => plpCategoryId,
    );
  expect(getTabIds('Dining', null, 'Bedroom', 'Dining')).toEqual(['pendants', 'Plates', 'Linen']);
  expect(getTabIds('Office', 'Garden')).toEqual([]);
});
