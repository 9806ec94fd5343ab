import { FlatList } from 'react-native';

import { commonProps, useList } from './shared';
import type { ListProps } from './types';
import { useVisible } from './useVisible';

/** Items side by side, which scroll freely. */
export function Row<Item>(props: ListProps<Item>) {
  const list = useList<FlatList<Item>>(props.ref);
  const visible = useVisible(props.onVisible, {
    itemVisiblePercentThreshold: props.visibleShare ?? 50,
  });
  return (
    <FlatList
      {...commonProps(props)}
      ref={list}
      horizontal
      renderItem={({ item, index }) => <>{props.renderItem(item, index)}</>}
      viewabilityConfigCallbackPairs={visible}
      onScrollToIndexFailed={() => {}}
      showsHorizontalScrollIndicator={false}
      style={props.style}
    />
  );
}
