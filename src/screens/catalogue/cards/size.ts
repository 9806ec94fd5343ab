import { theme } from '#/components';

import type { TileProps } from '../records';

/** Tiles side by side fill the screen; where they scroll sideways, a part of the next one shows. */
export const widthOf = ({ horizontal, numColumns = 2 }: TileProps) =>
  horizontal ? theme.deviceWidth / 2 - 48 : (theme.deviceWidth - 12) / numColumns - 12;

/** On small phones; the words of a button need a smaller size there. */
export const isNarrow = (tile: TileProps) => widthOf(tile) < 120;

export const isLandscape = ({ plpMetaData }: TileProps) =>
  plpMetaData?.image_orientation === 'Landscape';

export function pictureSizeOf(tile: TileProps) {
  const width = widthOf(tile);
  return { width, height: isLandscape(tile) ? width * 0.7 : width };
}
