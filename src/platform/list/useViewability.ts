import { useLayoutEffect, useRef, useState } from 'react';
import type { FlatListProps } from 'react-native';

import type { ListProps } from './types';

/** Of FlatList or FlashList. */
interface Item {
  index?: number | null;
}

interface ViewableItems {
  viewableItems: Item[];
  changed: Item[];
}

/** FlatList and FlashList don’t support changing the callback, so this one calls the latest. */
export function useViewability(
  onVisible: ListProps<unknown>['onVisibleItemsChange'],
  viewabilityConfig: NonNullable<FlatListProps<unknown>['viewabilityConfig']>,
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

const getIndexes = (items: Item[]) => items.flatMap(({ index }) => index ?? []);
