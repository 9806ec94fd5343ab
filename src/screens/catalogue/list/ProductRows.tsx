/*
 * Draws the loaded pages as one vertical list with a header, a footer and a placeholder for the
 * time without rows. Everything it shows comes from `pages`, and reaching the end or pulling down
 * calls back into it. The visible row indexes feed two things: the impression reports, and the
 * decision whether to scroll up when another list takes over.
 */
import { useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { ListFooter } from '#/components';
import { List, type ListHandle } from '#/platform/list';

import type { TileSettings } from '../records';
import { ListHeader } from './ListHeader';
import { ListPlaceholder } from './placeholders';
import { PLPRow } from './PLPRow';
import { useImpressions } from './useImpressions';
import type { ProductPages } from './useProductPages';

export interface ProductsProps {
  pages: ProductPages;
  tiles: TileSettings;
  fromCart: boolean;
  bounces: boolean;
  promoSku?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** A vertical list of product rows and banners. */
export function ProductRows(props: ProductsProps) {
  const { pages, tiles, fromCart, bounces, promoSku, style } = props;
  const { id, rows, meta, status, retry } = pages;
  const reportVisible = useImpressions(meta);

  const list = useRef<ListHandle>(null);
  // A ref rather than state, since scrolling changes it often and nothing drawn depends on it.
  const visibleRows = useRef<number[]>([]);
  // A list that is still loading its first rows does not count as empty.
  const isEmpty = rows.length === 0 && (status === 'loaded' || status === 'failed');
  const isReloading = status === 'loading' && rows.length > 0;
  useEffect(() => {
    // When the id changes, the new list starts at its top. On mount, no visible rows have been
    // reported yet, so the index falls back to 0 and nothing scrolls; the same holds if the first
    // row is already in view.
    if ((visibleRows.current[0] ?? 0) > 0) list.current?.scrollTo(0, false);
  }, [id]);

  return (
    <List
      ref={list}
      items={rows}
      keyExtractor={({ rowId }, index) => `${rowId}+${index}`}
      renderItem={(row, index) => <PLPRow row={row} index={index} tiles={tiles} />}
      header={<ListHeader meta={meta} hasRows={rows.length > 0} promoSku={promoSku} />}
      footer={rows.length > 0 ? <ListFooter status={status} onRetry={retry} /> : null}
      empty={<ListPlaceholder status={status} fromCart={fromCart} onRetry={retry} />}
      onEndReached={pages.fetchMore}
      onEndReachedThreshold={0.6}
      onVisibleItemsChange={(visible) => {
        visibleRows.current = visible;
        // Impressions are counted per product, so each row is opened into its columns. Rows
        // without columns, or indexes that no longer exist after a change of list, add nothing.
        reportVisible(visible.flatMap((index) => rows[index]?.columns ?? []));
      }}
      onRefresh={pages.onRefresh}
      refreshing={pages.refreshing}
      style={[isReloading && styles.stale, isEmpty && styles.empty]}
      bounces={bounces}
      contentStyle={[styles.content, rows.length === 0 && styles.centred, style]}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingStart: 10, paddingTop: 12 },
  /** Tiles have their own end margin, other content needs padding. */
  centred: { paddingEnd: 10 },
  /** The previous rows, until the new ones load. */
  stale: { opacity: 0.5 },
  /** Keeps the button of an empty list above the floating bar. */
  empty: { marginBottom: 90 },
});
