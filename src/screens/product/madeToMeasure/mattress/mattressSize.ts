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

export const isCustomMattress = ({ product, otherProductFields }: ProductWithFields) =>
  otherProductFields.customized_category === 'mattress' &&
  Boolean(otherProductFields.is_customized) &&
  isCustomizedProduct(product);

const defaultMeasurements = {
  /** The unit, as the services name it. */
  current: 'cm-sqm',
  /** The displayed unit, such as "cm". */
  currentCalculatorUnit: '',
  /** Units per metre. */
  unitCommonFactor: 100,
  /** The initial size, which is also the minimum. */
  defaultWidth: '50',
  defaultLength: '50',
  /** The measuring guide on the website. */
  postLinkString: { ae: 'landing/customize-mattress' } as ByCountry<string>,
};

const defaultConfig = {
  unitToSqmConversionMattress: {} as Partial<typeof defaultMeasurements>,
  /** The displayed unit of an area: "m²" for "cm-sqm". */
  ext: {} as Record<string, string>,
};

export function useMeasurementSettings() {
  const { unitToSqmConversionMattress, ext } = useConfig(
    SCREEN_NAME_MY_CART,
    MY_CART_PRODUCT_CARD,
    defaultConfig,
  );
  const settings = { ...defaultMeasurements, ...unitToSqmConversionMattress };
  return { ...settings, areaUnit: ext[settings.current] ?? '' };
}

const defaultAvailability = { enableMattressCalculatorRemote: { ae: true } as ByCountry<boolean> };

export function useIsMattressCalculatorEnabled() {
  const country = useAppSelector(({ auth }) => auth.country);
  const { enableMattressCalculatorRemote } = useConfig(
    SCREEN_NAME_PDP,
    CUSTOMIZE_MATTRESS,
    defaultAvailability,
  );
  return Boolean(enableMattressCalculatorRemote[country]);
}

/** The custom size, if it’s valid. Each page starts with the minimum. */
export function useMattressSize(productData: ProductWithFields): CustomSize | undefined {
  const dimensions = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);
  const { current, defaultWidth, defaultLength, unitCommonFactor } = useMeasurementSettings();
  const isCustom = useIsMattressCalculatorEnabled() && isCustomMattress(productData);

  useEffect(() => {
    if (!isCustom) return;
    const minimumSize = { width: defaultWidth, length: defaultLength, uom: current };
    store.dispatch(setMattressDimensions({ ...minimumSize, addToCartbuttonStatus: true }));
  }, [isCustom, current, defaultWidth, defaultLength]);

  const [width, length] = [Number(dimensions.width), Number(dimensions.length)];
  const isValid =
    dimensions.addToCartbuttonStatus &&
    width >= Number(defaultWidth) &&
    length >= Number(defaultLength);
  if (!isCustom || !isValid) return undefined;
  return {
    width,
    length,
    uom: dimensions.uom ?? '',
    area: toSquareMetres(dimensions, unitCommonFactor),
  };
}

export const toSquareMetres = (
  dimensions: { width: string; length: string },
  unitCommonFactor: number,
) =>
  roundHalfUp(
    (parseNumber(dimensions.width) * parseNumber(dimensions.length)) / unitCommonFactor ** 2,
    8,
  );
