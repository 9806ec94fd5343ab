import { useState } from 'react';

import { GRASS_CARPET_SURFACE_CALCULATOR, PDP_FOOTER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import type { ProductWithFields, CustomSize } from '../../records';
import { parseNumber } from '../parseNumber';

export const isGrassCarpet = ({
  otherProductFields,
}: Pick<ProductWithFields, 'otherProductFields'>) =>
  otherProductFields.customized_category === 'grasscarpet';

/** A carpet whose price depends on the measures that the shopper gives. */
export const isCustomCarpet = (productData: Pick<ProductWithFields, 'otherProductFields'>) =>
  isGrassCarpet(productData) && Boolean(productData.otherProductFields.is_customized);

/** The sides of a carpet as the shopper typed them, in metres. */
export interface CarpetDimensions {
  width: string;
  length: string;
}

/** Carpets are cut from a roll in whole metres; of what is bought, a twentieth is wasted. */
export function getCarpetArea({ width, length }: CarpetDimensions) {
  const measured = Math.ceil(parseNumber(width)) * Math.ceil(parseNumber(length));
  const wastage = Math.ceil(measured / 20);
  return { measured, wastage, total: measured + wastage };
}

/** "2.5" becomes 3. A point at the end is left alone: more is being typed. */
export const roundUpToMetre = (typed: string) =>
  typed === '' || typed.endsWith('.') ? typed : String(Math.ceil(parseNumber(typed)));

const firstSides = { defaultWidth: 10, defaultLength: 3 };
const footer = { grassCarpetConfig: {} as { currentUom?: string } };

export function useCarpetSize(productData: ProductWithFields) {
  const { defaultWidth, defaultLength } = useConfig(
    SCREEN_NAME_PDP,
    GRASS_CARPET_SURFACE_CALCULATOR,
    firstSides,
  );
  const { currentUom = 'm-sqm' } = useConfig(SCREEN_NAME_PDP, PDP_FOOTER, footer).grassCarpetConfig;
  const [typed, measureCarpet] = useState<CarpetDimensions>();
  const carpetSides = typed ?? { width: String(defaultWidth), length: String(defaultLength) };
  return {
    carpetDimensions: carpetSides,
    setCarpetDimensions: measureCarpet,
    madeSize: sizeOf(productData, carpetSides, currentUom),
  };
}

/** What the cart is told, once there is something to cut. */
function sizeOf(
  known: ProductWithFields,
  sides: CarpetDimensions,
  uom: string,
): CustomSize | undefined {
  const area = getCarpetArea(sides).total;
  if (!isCustomCarpet(known) || area === 0) return undefined;
  const [width = 0, length = 0] = [sides.width, sides.length].map((side) =>
    Math.ceil(parseNumber(side)),
  );
  return { width, length, uom, area };
}
