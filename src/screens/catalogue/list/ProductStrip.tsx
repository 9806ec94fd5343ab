/*
 * Lays the same pages out as a single horizontal line, one product per entry instead of one row
 * per entry. Rows are flattened first, and both drawing and impression reports work on the
 * flattened entries, so visible indexes refer to those and not to rows.
 */
import { StyleSheet } from 'react-native';

import { HorizontalList } from '#/platform/list';

import { ListPlaceholder } from './placeholders';
import { PLPBLockItem } from './PLPRow';
import type { ProductsProps } from './ProductRows';
import { useImpressions } from './useImpressions';

/** A horizontal list of products. */
export function ProductStrip({ pages, tiles, fromCart, bounces, style }: ProductsProps) {
  const { rows, meta, status, retry } = pages;
  const reportVisible = useImpressions(meta);
  // Rows of two and three columns give five entries, the third with rowIndex 1 and columnIndex 0.
  // Both indexes go into the key, as columns of one row share its rowId.
  const entries = rows.flatMap((row, rowIndex) =>
    (row.columns ?? []).map((column, columnIndex) => ({ row, rowIndex, column, columnIndex })),
  );
  return (
    <HorizontalList
      items={entries}
      keyExtractor={({ row, rowIndex, columnIndex }) => `${row.rowId}+${rowIndex}+${columnIndex}`}
      renderItem={({ column: _column, ...entry }) => <PLPBLockItem {...entry} tiles={tiles} />}
      empty={<ListPlaceholder horizontal status={status} fromCart={fromCart} onRetry={retry} />}
      onEndReached={pages.fetchMore}
      onVisibleItemsChange={(visible) =>
        reportVisible(visible.flatMap((index) => entries[index]?.column ?? []))
      }
      bounces={bounces}
      contentStyle={[styles.content, style]}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingStart: 10, paddingTop: 12, paddingEnd: 30 },
});
