import { SALE_WIDGET_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';

import { useProductPage } from '../page';
import type { ProductWithFields } from '../records';
import { FlashSale } from './FlashSale';
import { ScheduledBanner } from './ScheduledBanner';

/** The prices of a flash sale with its count-down, and the banner of the day. */
export function SaleWidgetPdp() {
  const { product } = useProductPage();
  return (
    <>
      {product.selectedPrice?.isFlashSale && <FlashSale />}
      <ScheduledBanner />
    </>
  );
}

/** By country. */
const defaultConfig: Partial<Record<string, { isEnable?: boolean }>> = {};

export const hasSaleWidget = () =>
  Boolean(
    readConfig(SCREEN_NAME_PDP, SALE_WIDGET_PDP, defaultConfig)[store.getState().auth.country]
      ?.isEnable,
  );

/** Then the widget tells the prices, and no other section does. */
export const isOnFlashSale = ({ product }: ProductWithFields) =>
  Boolean(product.selectedPrice?.isFlashSale) && hasSaleWidget();
