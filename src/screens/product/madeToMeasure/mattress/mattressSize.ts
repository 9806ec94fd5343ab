import { useEffect } from 'react';

import { CUSTOMIZE_MATTRESS, MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART, SCREEN_NAME_PDP } from '#/core/constants/screens';
import { roundHalfUp } from '#/core/format';
import { type ByCountry, useConfig } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { setMattressDimensions } from '#/core/store/pdp';

import type { ProductWithFields, CustomSize } from '../../records';
import { parseNumber } from '../parseNumber';
import { isCustomizedProduct } from './customizedVariant';

/** A mattress that is made to the shopper's measures. */
export const isCustomMattress = ({ product, otherProductFields }: ProductWithFields) =>
  otherProductFields.customized_category === 'mattress' &&
  Boolean(otherProductFields.is_customized) &&
  isCustomizedProduct(product);

const measuring = {
  /** Tells the services in what the shopper measures. */
  current: 'cm-sqm',
  /** The shopper's unit as it is written: "cm". */
  currentCalculatorUnit: '',
  /** How many of the shopper's units make a metre. */
  unitCommonFactor: 100,
  /** The size to begin with, and the smallest that can be made. */
  defaultWidth: '50',
  defaultLength: '50',
  /** A page of the web site that shows how to measure. */
  postLinkString: { ae: 'landing/customize-mattress' } as ByCountry<string>,
};

const defaultConfig = {
  unitToSqmConversionMattress: {} as Partial<typeof measuring>,
  /** The unit of an area by the unit text of its measures: "cm-sqm" stands for "m²". */
  ext: {} as Record<string, string>,
};

export function useMeasurementSettings() {
  const { unitToSqmConversionMattress, ext } = useConfig(
    SCREEN_NAME_MY_CART,
    MY_CART_PRODUCT_CARD,
    defaultConfig,
  );
  const settings = { ...measuring, ...unitToSqmConversionMattress };
  return { ...settings, areaUnit: ext[settings.current] ?? '' };
}

const offered = { enableMattressCalculatorRemote: { ae: true } as ByCountry<boolean> };

/** Whether mattresses can be measured in the shopper's country. */
export function useIsMattressCalculatorEnabled() {
  const country = useAppSelector(({ auth }) => auth.country);
  const { enableMattressCalculatorRemote } = useConfig(
    SCREEN_NAME_PDP,
    CUSTOMIZE_MATTRESS,
    offered,
  );
  return Boolean(enableMattressCalculatorRemote[country]);
}

/** The size that the shopper typed, if a mattress can be made of it. Each page begins with the smallest. */
export function useMattressSize(productData: ProductWithFields): CustomSize | undefined {
  const typed = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);
  const { current, defaultWidth, defaultLength, unitCommonFactor } = useMeasurementSettings();
  const isMeasured = useIsMattressCalculatorEnabled() && isCustomMattress(productData);

  useEffect(() => {
    if (!isMeasured) return;
    const smallest = { width: defaultWidth, length: defaultLength, uom: current };
    store.dispatch(setMattressDimensions({ ...smallest, addToCartbuttonStatus: true }));
  }, [isMeasured, current, defaultWidth, defaultLength]);

  const [width, length] = [Number(typed.width), Number(typed.length)];
  const canBeMade =
    typed.addToCartbuttonStatus && width >= Number(defaultWidth) && length >= Number(defaultLength);
  if (!isMeasured || !canBeMade) return undefined;
  return { width, length, uom: typed.uom ?? '', area: toSquareMetres(typed, unitCommonFactor) };
}

/** In square metres. */
export const toSquareMetres = (
  typed: { width: string; length: string },
  unitCommonFactor: number,
) => roundHalfUp((parseNumber(typed.width) * parseNumber(typed.length)) / unitCommonFactor ** 2, 8);
