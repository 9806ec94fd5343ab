import { useLayoutEffect, useRef, useState } from 'react';
import type { ViewabilityConfig } from 'react-native';

import type { ListProps } from './types';

interface ViewableItems {
  viewableItems: { index: number | null }[];
  changed: { index: number | null }[];
}

/** FlatList and FlashList don’t support changing the callback, so this one calls the latest. */
export function useViewability(
  onVisible: ListProps<unknown>['onVisibleItemsChange'],
  viewabilityConfig: ViewabilityConfig,
) {
  const onVisibleRef = useRef(onVisible);
  useLayoutEffect(() => {
    onVisibleRef.current = onVisible;
  });
  const [pairs] = useState(() => [
    {
      viewabilityConfig,
      onViewableItemsChanged: ({ viewableItems, changed }: ViewableItems) =>
        onVisibleRef.current?.(getIndexes(viewableItems), getIndexes(changed)),
    },
  ]);
  return pairs;
}

const getIndexes = (items: { index: number | null }[]) => items.flatMap(({ index }) => index ?? []);
