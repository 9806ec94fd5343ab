import { SALE_WIDGET_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';

import { useProductPage } from '../page';
import type { ProductWithFields } from '../records';
import { FlashSale } from './FlashSale';
import { ScheduledBanner } from './ScheduledBanner';

/** The prices and the countdown of a flash sale, and the scheduled banner. */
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

/** If true, the sale widget shows the prices instead of the price section. */
export const isOnFlashSale = ({ product }: ProductWithFields) =>
  Boolean(product.selectedPrice?.isFlashSale) && hasSaleWidget();
