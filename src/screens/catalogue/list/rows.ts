import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';
import type { PlpBlock, PlpFilter, PlpMetaData } from '#/core/records/listing';

/** A row with the metadata of its page. */
export type ListRow = PlpBlock & { meta: PlpMetaData };

export type Column = NonNullable<PlpBlock['columns']>[number];

export const getBlockProducts = (blocks: PlpBlock[] | null | undefined) =>
  blocks?.flatMap(({ columns }) => columns?.flatMap(({ product }) => product ?? []) ?? []) ?? [];

/** Sorts recently viewed products by visit, latest first. */
export function sortRecentlyViewed(
  rows: ListRow[],
  { variant, selectedFilters }: { variant?: string; selectedFilters?: PlpFilter[] },
): ListRow[] {
  if (variant !== RECENTLY_VIEWED_ITEMS) return rows;
  const viewed = selectedFilters?.[0]?.id;
  const skus = viewed && 'in' in viewed ? viewed.in : [];
  return rows.map((row) => ({ ...row, columns: sortProductsHandler(row.columns ?? [], skus) }));
}

/** Sorts columns by the order of `skus` and drops all others. */
export function sortProductsHandler(columns: Column[], skus: string[]): Column[] {
  const bySku = new Map(columns.map((column) => [column.product?.sku, column]));
  return skus.flatMap((sku) => bySku.get(sku) ?? []);
}
