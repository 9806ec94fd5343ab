import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { roundHalfUp } from '#/core/format';
import { useSwitches } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { KnownProduct, MadeSize } from '../records';
import { isItsCustomizedVariant } from './customizedVariant';

/** A mattress that is made to the shopper's measures. */
export const isMadeMattress = ({ product, otherProductFields }: KnownProduct) =>
  otherProductFields.customized_category === 'mattress' &&
  Boolean(otherProductFields.is_customized) &&
  isItsCustomizedVariant(product);

interface Measuring {
  defaultWidth?: string;
  defaultLength?: string;
  /** How many of the shopper's units make a metre. */
  unitCommonFactor?: number;
}

const switches = { unitToSqmConversionMattress: {} as Measuring };

/** The size that the shopper typed, if a mattress can be made of it. */
export function useMattressSize(known: KnownProduct): MadeSize | undefined {
  const typed = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);
  const {
    defaultWidth = '50',
    defaultLength = '50',
    unitCommonFactor = 100,
  } = useSwitches(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, switches).unitToSqmConversionMattress;

  const [width, length] = [Number(typed.width), Number(typed.length)];
  const canBeMade =
    typed.addToCartbuttonStatus && width >= Number(defaultWidth) && length >= Number(defaultLength);
  if (!isMadeMattress(known) || !canBeMade) return undefined;
  const area = roundHalfUp((width / unitCommonFactor) * (length / unitCommonFactor), 4);
  return { width, length, uom: typed.uom ?? '', area };
}
