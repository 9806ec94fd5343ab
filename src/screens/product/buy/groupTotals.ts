import { priceOfAll } from '#/core/format';
import type { GroupedProduct } from '#/core/records/catalogue';

interface Wish {
  qty?: number | null;
  inventoryStock: { qty: number | null } | null;
}

/** The pieces of a set that the shopper wants and the shop has. */
export const wantedOf = <Piece extends Wish>(pieces: readonly Piece[]) =>
  pieces.filter(({ qty, inventoryStock }) => (qty ?? 0) > 0 && (inventoryStock?.qty ?? 0) > 0);

/** How many pieces of a set will be bought, what they cost, and whom they seat. */
export function totalsOf(pieces: readonly GroupedProduct[]) {
  const chosen = wantedOf(pieces);
  return {
    count: chosen.length,
    price: priceOfAll(chosen),
    /** "3 + 1 + 1" for a sofa and two armchairs. */
    seats: chosen
      .flatMap(({ qty, seaterLabel }) => (seaterLabel ? Array(qty ?? 0).fill(seaterLabel) : []))
      .join(' + '),
  };
}
