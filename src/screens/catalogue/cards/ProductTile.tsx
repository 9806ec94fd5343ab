import type { TileProps } from '../records';

/** A product in a list: its pictures, what it costs, and the ways to the cart and the wishlist. */
export function ProductTile(_props: TileProps) {
  return null;
}
