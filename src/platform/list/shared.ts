import { useImperativeHandle, useRef } from 'react';

import type { ListProps } from './types';

interface ScrollingList {
  scrollToIndex(params: { index: number; animated?: boolean | null; viewOffset?: number }): unknown;
}

/** Returns a ref for the underlying list, and exposes a `ListHandle` to the screen. */
export function useListHandle<List extends ScrollingList>(ref: ListProps<unknown>['ref']) {
  const list = useRef<List>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated = true, topInset = 0) =>
      void list.current?.scrollToIndex({ index, animated, viewOffset: -topInset }),
  }));
  return list;
}

/** Props shared by FlatList and FlashList. */
export const toFlatListProps = <Item>(props: ListProps<Item>) => ({
  data: props.items,
  keyExtractor: props.keyExtractor,
  initialScrollIndex: props.initialScrollIndex,
  ListHeaderComponent: props.header ?? undefined,
  ListFooterComponent: props.footer ?? undefined,
  ListEmptyComponent: props.empty ?? undefined,
  onEndReached: props.onEndReached,
  onEndReachedThreshold: props.onEndReachedThreshold ?? 0.5,
  bounces: props.bounces,
  // Taps work immediately instead of only closing the keyboard.
  keyboardShouldPersistTaps: 'handled' as const,
  contentContainerStyle: props.contentStyle,
});
