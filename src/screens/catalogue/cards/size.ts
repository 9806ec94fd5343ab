import { useFrameSize } from '#/components';

import type { TileProps } from '../records';

/** Vertical lists fill the screen width. Horizontal ones leave part of the next tile visible. */
export function useTileWidth({ horizontal, numColumns = 2 }: TileProps) {
  const { width } = useFrameSize();
  return horizontal ? width / 2 - 48 : (width - 12) / numColumns - 12;
}

/** True on small phones, where button labels need a smaller font. */
export const useIsNarrow = (tile: TileProps) => useTileWidth(tile) < 120;

export const isLandscape = ({ plpMetaData }: TileProps) =>
  plpMetaData?.image_orientation === 'Landscape';

export function useTileImageSize(tile: TileProps) {
  const width = useTileWidth(tile);
  return { width, height: isLandscape(tile) ? width * 0.7 : width };
}
