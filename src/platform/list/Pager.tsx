import { FlatList } from 'react-native';

import { toFlatListProps, useListHandle } from './shared';
import type { PagerProps } from './types';
import { useViewability } from './useViewability';

/**
 * Pages above each other, which come to rest one at a time. Only the shown one and its neighbours
 * are drawn.
 */
export function Pager<Item>({ height, ...props }: PagerProps<Item>) {
  const list = useListHandle<FlatList<Item>>(props.ref);
  const visible = useViewability(props.onVisibleItemsChange, {
    itemVisiblePercentThreshold: props.visiblePercentThreshold ?? 70,
  });
  return (
    <FlatList
      {...toFlatListProps(props)}
      ref={list}
      renderItem={({ item, index }) => <>{props.renderItem(item, index)}</>}
      getItemLayout={(_items, index) => ({ length: height, offset: height * index, index })}
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={3}
      pagingEnabled
      bounces={false}
      decelerationRate={0.9}
      viewabilityConfigCallbackPairs={visible}
      showsVerticalScrollIndicator={false}
      style={[{ height }, props.style]}
    />
  );
}
