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

/** A grass carpet that is cut to size. */
export const isCustomCarpet = (productData: Pick<ProductWithFields, 'otherProductFields'>) =>
  isGrassCarpet(productData) && Boolean(productData.otherProductFields.is_customized);

/** In whole metres, or empty. */
export interface CarpetDimensions {
  width: string;
  length: string;
}

/** Carpets are cut from a roll in whole metres, with an extra 5% for wastage. */
export function getCarpetArea({ width, length }: CarpetDimensions) {
  const measured = parseNumber(width) * parseNumber(length);
  const wastage = Math.ceil(measured / 20);
  return { measured, wastage, total: measured + wastage };
}

const defaultSizeConfig = { defaultWidth: 10, defaultLength: 3 };
const defaultFooterConfig = { grassCarpetConfig: {} as { currentUom?: string } };

export function useCarpetSize(productData: ProductWithFields) {
  const { defaultWidth, defaultLength } = useConfig(
    SCREEN_NAME_PDP,
    GRASS_CARPET_SURFACE_CALCULATOR,
    defaultSizeConfig,
  );
  const { currentUom = 'm-sqm' } = useConfig(
    SCREEN_NAME_PDP,
    PDP_FOOTER,
    defaultFooterConfig,
  ).grassCarpetConfig;
  const [dimensions, setDimensions] = useState<CarpetDimensions>();
  const carpetDimensions = dimensions ?? {
    width: String(defaultWidth),
    length: String(defaultLength),
  };
  return {
    carpetDimensions,
    setCarpetDimensions: setDimensions,
    customSize: getCustomSize(productData, carpetDimensions, currentUom),
  };
}

/** The size for the cart. Undefined for standard carpets and while the area is 0. */
function getCustomSize(
  productData: ProductWithFields,
  dimensions: CarpetDimensions,
  uom: string,
): CustomSize | undefined {
  const area = getCarpetArea(dimensions).total;
  if (!isCustomCarpet(productData) || area === 0) return undefined;
  return { width: Number(dimensions.width), length: Number(dimensions.length), uom, area };
}
