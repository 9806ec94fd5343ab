import type { OrderLine, OrderRecord } from '#/core/records/orders';

type Line = Pick<OrderLine, 'sku' | 'lineNumber'>;

/** A product may be ordered in two sizes; not every service tells the lines apart. */
export const isSameLine = (one: Line, other: Line) =>
  one.sku === other.sku && (!other.lineNumber || one.lineNumber === other.lineNumber);

/** A line as the order tells it by now. */
export const findOrderLine = (
  order: OrderRecord | null | undefined,
  line: Line,
): OrderLine | undefined =>
  order?.shippingItemsInfo?.shipments
    ?.flatMap(({ items = [] }) => items)
    .find((each) => isSameLine(each, line));
