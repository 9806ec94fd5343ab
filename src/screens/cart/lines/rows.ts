import type { CartItem, CartItemGroup, CartModifiedData } from '#/core/records/cart';

/** The promotion type of a line. Types without a layout of their own count as "general". */
export type LineType = 'freebie' | 'general' | 'bogo' | 'combo';

/** A line with its position in its group and type. */
export interface CartRow {
  line: CartItem;
  type: LineType;
  group: CartItemGroup;
  isFirstOfGroup: boolean;
  isLastOfGroup: boolean;
  isFirstOfType: boolean;
  isLastOfType: boolean;
}

/** The cart’s lines in display order: gifts first, combos last. */
export function getCartRows(groups: CartModifiedData | null): CartRow[] {
  const { freebie = {}, bogo = {}, combo = {}, ...others } = groups ?? {};
  return [
    ...toRows('freebie', Object.values(freebie)),
    ...toRows('general', Object.values(others).flatMap(Object.values)),
    ...toRows('bogo', Object.values(bogo)),
    ...toRows('combo', Object.values(combo)),
  ];
}

function toRows(type: LineType, groups: CartItemGroup[]): CartRow[] {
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
