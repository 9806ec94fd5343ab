import { useImperativeHandle, useRef } from 'react';

import type { ListProps } from './types';

interface ScrollingList {
  scrollToIndex(params: { index: number; animated?: boolean | null; viewOffset?: number }): unknown;
}

/** The package's own list. Screens get the simpler `ListHandle` through their `ref`. */
export function useListHandle<List extends ScrollingList>(ref: ListProps<unknown>['ref']) {
  const list = useRef<List>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated = true, covered = 0) =>
      void list.current?.scrollToIndex({ index, animated, viewOffset: -covered }),
  }));
  return list;
}

/** Our props under the names that FlatList and FlashList have for them. */
export const toFlatListProps = <Item>(props: ListProps<Item>) => ({
  data: props.items,
  keyExtractor: props.keyExtractor,
  initialScrollIndex: props.initialScrollIndex,
  ListHeaderComponent: props.header,
  ListFooterComponent: props.footer,
  ListEmptyComponent: props.empty,
  onEndReached: props.onEndReached,
  onEndReachedThreshold: props.onEndReachedThreshold ?? 0.5,
  bounces: props.bounces,
  // The first tap counts, also while something is typed above.
  keyboardShouldPersistTaps: 'handled' as const,
  contentContainerStyle: props.contentStyle,
});
