import type { OrderLine, OrderRecord } from '#/core/records/orders';

type Line = Pick<OrderLine, 'sku' | 'lineNumber'>;

/**
 * An order can contain a product twice, in different sizes. Some services don’t return line
 * numbers.
 */
export const isSameLine = (one: Line, other: Line) =>
  one.sku === other.sku &&
  (!one.lineNumber || !other.lineNumber || one.lineNumber === other.lineNumber);

export const findOrderLine = (
  order: OrderRecord | null | undefined,
  line: Line,
): OrderLine | undefined =>
  order?.shippingItemsInfo?.shipments
    ?.flatMap(({ items = [] }) => items)
    .find((each) => isSameLine(each, line));
