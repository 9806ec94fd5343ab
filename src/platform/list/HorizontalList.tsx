import { useState } from 'react';
import { FlatList } from 'react-native';

import { useItemState } from './itemState';
import { toFlatListProps, useListHandle } from './shared';
import type { ListProps } from './types';
import { useViewability } from './useViewability';

/** Items side by side, which scroll freely. Back in view, the row stands where it was left. */
export function HorizontalList<Item>(props: ListProps<Item>) {
  const list = useListHandle<FlatList<Item>>(props.ref);
  const visible = useViewability(props.onVisibleItemsChange, {
    itemVisiblePercentThreshold: props.visiblePercentThreshold ?? 50,
  });
  const [offset, keepOffset] = useItemState('offset', 0);
  const [start] = useState(offset > 0 ? { x: offset, y: 0 } : undefined);
  return (
    <FlatList
      {...toFlatListProps(props)}
      ref={list}
      horizontal
      contentOffset={start}
      onMomentumScrollEnd={({ nativeEvent }) => keepOffset(nativeEvent.contentOffset.x)}
      renderItem={({ item, index }) => <>{props.renderItem(item, index)}</>}
      viewabilityConfigCallbackPairs={visible}
      onScrollToIndexFailed={() => {}}
      showsHorizontalScrollIndicator={false}
      style={props.style}
    />
  );
}
