import { useFrameSize } from '#/components';

import type { TileProps } from '../records';

/** Tiles side by side fill the screen; where they scroll sideways, a part of the next one shows. */
export function useTileWidth({ horizontal, numColumns = 2 }: TileProps) {
  const { width } = useFrameSize();
  return horizontal ? width / 2 - 48 : (width - 12) / numColumns - 12;
}

/** On small phones; the words of a button need a smaller size there. */
export const useIsNarrow = (tile: TileProps) => useTileWidth(tile) < 120;

export const isLandscape = ({ plpMetaData }: TileProps) =>
  plpMetaData?.image_orientation === 'Landscape';

export function useTileImageSize(tile: TileProps) {
  const width = useTileWidth(tile);
  return { width, height: isLandscape(tile) ? width * 0.7 : width };
}
