import { useImperativeHandle, useRef } from 'react';

import type { ListProps } from './types';

interface ScrollingList {
  scrollToIndex(params: { index: number; animated?: boolean | null }): unknown;
}

/** The list itself, for which a screen holds a plainer handle. */
export function useList<List extends ScrollingList>(ref: ListProps<unknown>['ref']) {
  const list = useRef<List>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated = true) => void list.current?.scrollToIndex({ index, animated }),
  }));
  return list;
}

/** Our words for what the lists of the packages call otherwise. */
export const commonProps = <Item>(props: ListProps<Item>) => ({
  data: props.items,
  keyExtractor: props.keyOf,
  initialScrollIndex: props.startAt,
  ListHeaderComponent: props.header,
  ListFooterComponent: props.footer,
  ListEmptyComponent: props.empty,
  onEndReached: props.onEnd,
  onEndReachedThreshold: props.endDistance ?? 0.5,
  bounces: props.bounces,
  contentContainerStyle: props.contentStyle,
});
