import { useImperativeHandle, useRef } from 'react';
import { FlatList } from 'react-native';

import { useMouseScroll } from '#/platform/mouse';

import type { ListProps } from './types';
import { useVisible } from './useVisible';

/** Items side by side, which scroll freely. */
export function Row<Item>({
  ref,
  items,
  keyOf,
  renderItem,
  startAt,
  header,
  footer,
  empty,
  onEnd,
  endDistance = 0.5,
  onVisible,
  visibleShare = 50,
  style,
  contentStyle,
}: ListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated = true) => list.current?.scrollToIndex({ index, animated }),
  }));
  useMouseScroll(list);
  const visible = useVisible(onVisible, { itemVisiblePercentThreshold: visibleShare });
  return (
    <FlatList
      ref={list}
      horizontal
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => <>{renderItem(item, index)}</>}
      initialScrollIndex={startAt}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      onEndReached={onEnd}
      onEndReachedThreshold={endDistance}
      viewabilityConfigCallbackPairs={visible}
      onScrollToIndexFailed={() => {}}
      showsHorizontalScrollIndicator={false}
      style={style}
      contentContainerStyle={contentStyle}
    />
  );
}
