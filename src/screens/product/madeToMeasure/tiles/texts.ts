import { SURFACE_CALCULATOR_MOBILE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { replaceVariables, roundHalfUp } from '#/core/format';
import { useTexts } from '#/core/settings';

import { parseNumber } from '../parseNumber';
import { getCoveredArea, type Surface, type Tile } from './boxes';

const single = {
  buttonLabel: 'Enquire now',
  header: 'Surface Calculator',
  eachPackContains: 'Each pack contains {pack_size_meter_square} {unit}',
  areaInUnit: 'Area in {unit}',
  quantity: 'Qty',
  boxCovering: '{qty} box(s) covering {area} {unit}',
  youSaved: '{percentage}% OFF - You Saved {currency} {youSaved}',
};

const group = {
  ...single,
  eachPackContains: 'Each pack containe {pack_size_meter_square} {unit}',
  boxCovering: '{qty} boxes covering {area} {unit}',
};

export const useSurfaceTexts = (isGroup: boolean) =>
  useTexts(SCREEN_NAME_PDP, SURFACE_CALCULATOR_MOBILE, isGroup ? group : single);

interface TileRow {
  tile: Tile;
  surface: Surface;
}

/** "Boxes: 6, covering 8.64 m²", for one or several kinds of tiles. */
export function formatCoverage(template: string, ...rows: TileRow[]) {
  const sum = (getAmount: (row: TileRow) => number) =>
    rows.reduce((total, row) => total + getAmount(row), 0);
  return replaceVariables(template, {
    qty: sum(({ surface }) => parseNumber(surface.boxes)),
    area: roundHalfUp(
      sum(({ tile, surface }) => getCoveredArea(tile, surface)),
      2,
    ),
    unit: rows[0]?.tile.unit ?? '',
  });
}

export const formatPackSize = (template: string, { packSize, unit }: Tile) =>
  replaceVariables(template, { pack_size_meter_square: packSize.toFixed(2), unit });
