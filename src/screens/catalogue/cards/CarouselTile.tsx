import type { TileProps } from '../records';

/** A product in a row of a content page: all of it leads to the product's page. */
export function CarouselTile(_props: TileProps) {
  return null;
}
