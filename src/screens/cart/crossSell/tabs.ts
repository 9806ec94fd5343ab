import type { CartOutput } from '#/core/records/cart';

/** A category whose goods are offered beside others. */
export interface CrossSellTab {
  title: string;
  plpCategoryId: string;
}

/** What is offered beside the goods of each aisle, by its name. */
export type CrossSellOffers = Partial<Record<string, { tabs?: CrossSellTab[] | null } | null>>;

/** The aisles of what lies in the cart, in its order. */
export const getCategoriesInCart = ({ items }: Partial<CartOutput>): string[] => [
  ...new Set((items ?? []).flatMap(({ product }) => product?.categoryLevel2 || [])),
];

/** The tabs of all these aisles; of those with the same title, the first. */
export function getCrossSellTabs(aisles: string[], offers: CrossSellOffers = {}): CrossSellTab[] {
  const tabs = aisles.flatMap((aisle) => offers[aisle]?.tabs ?? []);
  return tabs.filter(
    ({ title }, index) => tabs.findIndex((other) => other.title === title) === index,
  );
}
