import { SALE_WIDGET_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { readSwitches } from '#/core/settings';
import { store } from '#/core/store';

import { useProductPage } from '../page';
import type { KnownProduct } from '../records';
import { FlashSale } from './FlashSale';
import { TimedBanner } from './TimedBanner';

/** The prices of a flash sale with its count-down, and the banner of the day. */
export function SaleWidgetPdp() {
  const { product } = useProductPage();
  return (
    <>
      {product.selectedPrice?.isFlashSale && <FlashSale />}
      <TimedBanner />
    </>
  );
}

/** By country. */
const switches: Partial<Record<string, { isEnable?: boolean }>> = {};

export const hasSaleWidget = () =>
  Boolean(
    readSwitches(SCREEN_NAME_PDP, SALE_WIDGET_PDP, switches)[store.getState().auth.country]
      ?.isEnable,
  );

/** Then the widget tells the prices, and no other section does. */
export const isOnFlashSale = ({ product }: KnownProduct) =>
  Boolean(product.selectedPrice?.isFlashSale) && hasSaleWidget();
