import type { CartItem, CartItemGroup, CartModifiedData } from '#/core/records/cart';

/** How a line came into the cart; every other kind of promotion counts as "general". */
export type LineType = 'freebie' | 'general' | 'bogo' | 'combo';

/** A line at its place among the others of its kind. */
export interface CartRow {
  line: CartItem;
  type: LineType;
  group: CartItemGroup;
  isFirstOfGroup: boolean;
  isLastOfGroup: boolean;
  isFirstOfType: boolean;
  isLastOfType: boolean;
}

/** The cart's lines as they stand below each other: gifts first, sets last. */
export function getCartRows(groups: CartModifiedData | null): CartRow[] {
  const { freebie = {}, bogo = {}, combo = {}, ...others } = groups ?? {};
  return [
    ...rowsOf('freebie', Object.values(freebie)),
    ...rowsOf('general', Object.values(others).flatMap(Object.values)),
    ...rowsOf('bogo', Object.values(bogo)),
    ...rowsOf('combo', Object.values(combo)),
  ];
}

function rowsOf(type: LineType, groups: CartItemGroup[]): CartRow[] {
  const rows = groups.flatMap((group) =>
    group.items.map((line, index) => ({
      line,
      type,
      group,
      isFirstOfGroup: index === 0,
      isLastOfGroup: index === group.items.length - 1,
    })),
  );
  return rows.map((row, index) => ({
    ...row,
    isFirstOfType: index === 0,
    isLastOfType: index === rows.length - 1,
  }));
}
