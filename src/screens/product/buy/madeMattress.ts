import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useSwitches } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { ProductPage } from '../page';
import type { MattressSize } from '../records';
import { isItsCustomizedVariant } from './customizedVariant';

/** A mattress that is made to the shopper's measures. */
export const isMadeMattress = ({ product, otherProductFields }: ProductPage) =>
  otherProductFields.customized_category === 'mattress' &&
  Boolean(otherProductFields.is_customized) &&
  isItsCustomizedVariant(product);

interface Smallest {
  defaultWidth?: string;
  defaultLength?: string;
}

const switches = { unitToSqmConversionMattress: {} as Smallest };

/** The size that the shopper typed, if a mattress can be made of it. */
export function useMattressSize(): MattressSize | undefined {
  const typed = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);
  const { defaultWidth = '50', defaultLength = '50' } = useSwitches(
    SCREEN_NAME_MY_CART,
    MY_CART_PRODUCT_CARD,
    switches,
  ).unitToSqmConversionMattress;

  const [width, length] = [Number(typed.width), Number(typed.length)];
  const canBeMade =
    typed.addToCartbuttonStatus && width >= Number(defaultWidth) && length >= Number(defaultLength);
  return canBeMade ? { width, length, uom: typed.uom ?? '' } : undefined;
}
