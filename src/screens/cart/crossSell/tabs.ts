import type { CartOutput } from '#/core/records/cart';

/** A category of recommended products. */
export interface CrossSellTab {
  title: string;
  plpCategoryId: string;
}

/** The recommended categories for each category in the cart. */
export type CrossSellOffers = Partial<Record<string, { tabs?: CrossSellTab[] | null } | null>>;

/** The categories of the items in the cart, in the same order. */
export const getCategoriesInCart = ({ items }: Partial<CartOutput>): string[] => [
  ...new Set((items ?? []).flatMap(({ product }) => product?.categoryLevel2 || [])),
];

/** The tabs for these categories. If titles are repeated, the first one is used. */
export function getCrossSellTabs(
  categories: string[],
  offers: CrossSellOffers = {},
): CrossSellTab[] {
  const tabs = categories.flatMap((category) => offers[category]?.tabs ?? []);
  return tabs.filter(
    ({ title }, index) => tabs.findIndex((other) => other.title === title) === index,
  );
}
