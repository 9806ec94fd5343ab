import { useLayoutEffect, useRef, useState } from 'react';
import type { ViewabilityConfig } from 'react-native';

import type { ListProps } from './types';

interface Places {
  viewableItems: { index: number | null }[];
  changed: { index: number | null }[];
}

/** FlatList and FlashList do not allow another listener later on: this one calls the latest. */
export function useViewability(
  onVisible: ListProps<unknown>['onVisibleItemsChange'],
  viewabilityConfig: ViewabilityConfig,
) {
  const latest = useRef(onVisible);
  useLayoutEffect(() => {
    latest.current = onVisible;
  });
  const [pairs] = useState(() => [
    {
      viewabilityConfig,
      onViewableItemsChanged: ({ viewableItems, changed }: Places) =>
        latest.current?.(indexesOf(viewableItems), indexesOf(changed)),
    },
  ]);
  return pairs;
}

const indexesOf = (places: { index: number | null }[]) =>
  places.flatMap(({ index }) => index ?? []);
