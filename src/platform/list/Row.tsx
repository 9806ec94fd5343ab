import { useState } from 'react';
import { FlatList } from 'react-native';

import { useItemState } from './itemState';
import { commonProps, useList } from './shared';
import type { ListProps } from './types';
import { useVisible } from './useVisible';

/** Items side by side, which scroll freely. Back in view, the row stands where it was left. */
export function Row<Item>(props: ListProps<Item>) {
  const list = useList<FlatList<Item>>(props.ref);
  const visible = useVisible(props.onVisible, {
    itemVisiblePercentThreshold: props.visibleShare ?? 50,
  });
  const [offset, keepOffset] = useItemState('offset', 0);
  const [start] = useState(offset > 0 ? { x: offset, y: 0 } : undefined);
  return (
    <FlatList
      {...commonProps(props)}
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
