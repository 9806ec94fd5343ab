import type { GroupedProduct } from '#/core/records/catalogue';

interface SetItem {
  qty?: number | null;
  inventoryStock: { qty: number | null; inStock?: boolean | null } | null;
}

/**
 * The selected items of a set that are in stock. Converts their quantities, which the catalogue may
 * return as text.
 */
export const getSelectedItems = <Each extends SetItem>(items: readonly Each[]) =>
  items
    .filter(({ qty, inventoryStock }) => (qty ?? 0) > 0 && (inventoryStock?.qty ?? 0) > 0)
    .map((item) => ({ ...item, qty: Number(item.qty) }));

/** A product may have stock without being for sale. */
export const getInStockItems = <Each extends SetItem>(items: readonly Each[]) =>
  items.filter(({ inventoryStock }) => inventoryStock?.inStock);

/** The number of different items in a set, and the seats they offer. */
export function summarizeSet(items: readonly GroupedProduct[]) {
  const selected = getSelectedItems(items);
  return {
    count: selected.length,
    /** "3 + 1 + 1" for a sofa and two armchairs. */
    seats: selected
      .flatMap(({ qty, seaterLabel }) => (seaterLabel ? Array(qty).fill(seaterLabel) : []))
      .join(' + '),
  };
}
