import { FlatList } from 'react-native';

import { commonProps, useList } from './shared';
import type { PagerProps } from './types';
import { useVisible } from './useVisible';

/**
 * Pages above each other, which come to rest one at a time. Only the shown one and its neighbours
 * are drawn.
 */
export function Pager<Item>({ height, ...props }: PagerProps<Item>) {
  const list = useList<FlatList<Item>>(props.ref);
  const visible = useVisible(props.onVisible, {
    itemVisiblePercentThreshold: props.visibleShare ?? 70,
  });
  return (
    <FlatList
      {...commonProps(props)}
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
