import type { MadeToMeasure } from '#/core/records/cart';
import type { OrderAmount } from '#/core/records/orders';

/** Made-to-measure items are priced by area, with a minimum of 1 m². */
export function getUnitPrice(price?: OrderAmount, customization?: MadeToMeasure): number {
  const area = Number(customization?.isCustomized && customization.area) || 0;
  return Number(price ?? 0) * Math.max(1, area);
}
