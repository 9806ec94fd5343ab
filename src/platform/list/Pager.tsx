import { useImperativeHandle, useRef } from 'react';
import { FlatList } from 'react-native';

import type { ListProps } from './types';
import { useVisible } from './useVisible';

interface PagerProps<Item> extends Omit<
  ListProps<Item>,
  'header' | 'footer' | 'endDistance' | 'contentStyle'
> {
  /** Of every page. */
  height: number;
}

/** Pages above each other, which come to rest one at a time. One is drawn besides its neighbours. */
export function Pager<Item>({
  ref,
  items,
  keyOf,
  renderItem,
  height,
  startAt = 0,
  empty,
  onEnd,
  onVisible,
  visibleShare = 70,
  style,
}: PagerProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated = true) => list.current?.scrollToIndex({ index, animated }),
  }));
  const visible = useVisible(onVisible, { itemVisiblePercentThreshold: visibleShare });
  return (
    <FlatList
      ref={list}
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => <>{renderItem(item, index)}</>}
      getItemLayout={(_items, index) => ({ length: height, offset: height * index, index })}
      initialScrollIndex={startAt}
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={3}
      pagingEnabled
      bounces={false}
      decelerationRate={0.9}
      ListEmptyComponent={empty}
      onEndReached={onEnd}
      viewabilityConfigCallbackPairs={visible}
      showsVerticalScrollIndicator={false}
      style={[{ height }, style]}
    />
  );
}
