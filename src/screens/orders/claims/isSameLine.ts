import type { OrderLine } from '#/core/records/orders';

type Line = Pick<OrderLine, 'sku' | 'lineNumber'>;

/** A product may be ordered in two sizes; not every service tells the lines apart. */
export const isSameLine = (one: Line, other: Line) =>
  one.sku === other.sku && (!other.lineNumber || one.lineNumber === other.lineNumber);
