import { FlatList } from 'react-native';

import { toFlatListProps, useListHandle } from './shared';
import type { PagerProps } from './types';
import { useViewability } from './useViewability';

/** Full-height pages that snap vertically. Only the current page and its neighbours are rendered. */
export function Pager<Item>({ height, ...props }: PagerProps<Item>) {
  const list = useListHandle<FlatList<Item>>(props.ref);
  const viewabilityPairs = useViewability(props.onVisibleItemsChange, {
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
      viewabilityConfigCallbackPairs={viewabilityPairs}
      showsVerticalScrollIndicator={false}
      style={[{ height }, props.style]}
    />
  );
}
