import type { MadeToMeasure } from '#/core/records/cart';
import type { OrderAmount } from '#/core/records/orders';

/** What a piece costs. What is made to measure is priced by its area, and counts as 1 m² at least. */
export function getUnitPrice(price?: OrderAmount, customization?: MadeToMeasure): number {
  const area = Number(customization?.isCustomized && customization.area) || 0;
  return Number(price ?? 0) * Math.max(1, area);
}
