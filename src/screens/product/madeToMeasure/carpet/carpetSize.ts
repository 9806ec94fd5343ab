import { useState } from 'react';

import { GRASS_CARPET_SURFACE_CALCULATOR, PDP_FOOTER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useSwitches } from '#/core/settings';

import type { KnownProduct, MadeSize } from '../../records';
import { numberTyped } from '../typed';

export const isGrassCarpet = ({ otherProductFields }: Pick<KnownProduct, 'otherProductFields'>) =>
  otherProductFields.customized_category === 'grasscarpet';

/** A carpet whose price depends on the measures that the shopper gives. */
export const isCutCarpet = (known: Pick<KnownProduct, 'otherProductFields'>) =>
  isGrassCarpet(known) && Boolean(known.otherProductFields.is_customized);

/** The sides of a carpet as the shopper typed them, in metres. */
export interface CarpetSides {
  width: string;
  length: string;
}

/** Carpets are cut from a roll in whole metres; of what is bought, a twentieth is wasted. */
export function carpetArea({ width, length }: CarpetSides) {
  const measured = Math.ceil(numberTyped(width)) * Math.ceil(numberTyped(length));
  const wastage = Math.ceil(measured / 20);
  return { measured, wastage, total: measured + wastage };
}

/** "2.5" becomes 3. A point at the end is left alone: more is being typed. */
export const inWholeMetres = (typed: string) =>
  typed === '' || typed.endsWith('.') ? typed : String(Math.ceil(numberTyped(typed)));

const firstSides = { defaultWidth: 10, defaultLength: 3 };
const footer = { grassCarpetConfig: {} as { currentUom?: string } };

export function useCarpetSize(known: KnownProduct) {
  const { defaultWidth, defaultLength } = useSwitches(
    SCREEN_NAME_PDP,
    GRASS_CARPET_SURFACE_CALCULATOR,
    firstSides,
  );
  const { currentUom = 'm-sqm' } = useSwitches(
    SCREEN_NAME_PDP,
    PDP_FOOTER,
    footer,
  ).grassCarpetConfig;
  const [typed, measureCarpet] = useState<CarpetSides>();
  const carpetSides = typed ?? { width: String(defaultWidth), length: String(defaultLength) };
  return { carpetSides, measureCarpet, madeSize: sizeOf(known, carpetSides, currentUom) };
}

/** What the cart is told, once there is something to cut. */
function sizeOf(known: KnownProduct, sides: CarpetSides, uom: string): MadeSize | undefined {
  const area = carpetArea(sides).total;
  if (!isCutCarpet(known) || area === 0) return undefined;
  const [width = 0, length = 0] = [sides.width, sides.length].map((side) =>
    Math.ceil(numberTyped(side)),
  );
  return { width, length, uom, area };
}
