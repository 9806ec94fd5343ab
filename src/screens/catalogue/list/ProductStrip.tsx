import { StyleSheet } from 'react-native';

import { HorizontalList } from '#/platform/list';

import { ListPlaceholder } from './placeholders';
import { PLPBLockItem } from './PLPRow';
import type { ProductsProps } from './ProductRows';
import { useImpressions } from './useImpressions';

/** A list that scrolls sideways, one product after the other. */
export function ProductStrip({ pages, tiles, fromCart, bounces, style }: ProductsProps) {
  const { rows, meta, phase, retry } = pages;
  const see = useImpressions(meta);
  const places = rows.flatMap((row, rowIndex) =>
    (row.columns ?? []).map((column, columnIndex) => ({ row, rowIndex, column, columnIndex })),
  );
  return (
    <HorizontalList
      items={places}
      keyExtractor={({ row, rowIndex, columnIndex }) => `${row.rowId}+${rowIndex}+${columnIndex}`}
      renderItem={({ column: _column, ...place }) => <PLPBLockItem {...place} tiles={tiles} />}
      empty={<ListPlaceholder horizontal phase={phase} fromCart={fromCart} onRetry={retry} />}
      onEndReached={pages.fetchNext}
      onVisibleItemsChange={(visible) =>
        see(visible.flatMap((index) => places[index]?.column ?? []))
      }
      bounces={bounces}
      contentStyle={[styles.content, style]}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingStart: 10, paddingTop: 12, paddingEnd: 30 },
});
