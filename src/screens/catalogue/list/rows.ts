import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';
import type { PlpBlock, PlpFilter, PlpMetaData } from '#/core/records/listing';

/** A row of a list, with what its page told of the list. */
export type ListRow = PlpBlock & { meta: PlpMetaData };

export type Column = NonNullable<PlpBlock['columns']>[number];

export const getBlockProducts = (blocks: PlpBlock[] | null | undefined) =>
  blocks?.flatMap(({ columns }) => columns?.flatMap(({ product }) => product ?? []) ?? []) ?? [];

/** Recently viewed products stand in the order in which they were seen, latest first. */
export function sortRecentlyViewed(
  rows: ListRow[],
  { variant, selectedFilters }: { variant?: string; selectedFilters?: PlpFilter[] },
): ListRow[] {
  if (variant !== RECENTLY_VIEWED_ITEMS) return rows;
  const seen = selectedFilters?.[0]?.id;
  const skus = seen && 'in' in seen ? seen.in : [];
  return rows.map((row) => ({ ...row, columns: sortProductsHandler(row.columns ?? [], skus) }));
}

/** Columns in the order of their products' SKUs; what was not asked for is left out. */
export function sortProductsHandler(columns: Column[], skus: string[]): Column[] {
  const bySku = new Map(columns.map((column) => [column.product?.sku, column]));
  return skus.flatMap((sku) => bySku.get(sku) ?? []);
}
