import type { GroupedProduct } from '#/core/records/catalogue';

interface Piece {
  qty?: number | null;
  inventoryStock: { qty: number | null; inStock?: boolean | null } | null;
}

/** The pieces of a set that the shopper wants and the shop has. */
export const getSelectedItems = <Each extends Piece>(pieces: readonly Each[]) =>
  pieces.filter(({ qty, inventoryStock }) => (qty ?? 0) > 0 && (inventoryStock?.qty ?? 0) > 0);

/** The shop may have a product and sell none of it. */
export const getInStockItems = <Each extends Piece>(pieces: readonly Each[]) =>
  pieces.filter(({ inventoryStock }) => inventoryStock?.inStock);

/** Of how many kinds of pieces a set will be, and whom it seats. */
export function summarizeSet(pieces: readonly GroupedProduct[]) {
  const chosen = getSelectedItems(pieces);
  return {
    count: chosen.length,
    /** "3 + 1 + 1" for a sofa and two armchairs. */
    seats: chosen
      .flatMap(({ qty, seaterLabel }) => (seaterLabel ? Array(qty ?? 0).fill(seaterLabel) : []))
      .join(' + '),
  };
}
