import { SURFACE_CALCULATOR_MOBILE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import { useTexts } from '#/core/settings';

import { parseNumber } from '../parseNumber';
import type { Surface, Tile } from './boxes';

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

export const formatCoverage = (template: string, { boxes, area }: Surface, unit: string) =>
  replaceVariables(template, { qty: parseNumber(boxes), area: parseNumber(area), unit });

export const formatPackSize = (template: string, { packSize, unit }: Tile) =>
  replaceVariables(template, { pack_size_meter_square: packSize.toFixed(2), unit });
