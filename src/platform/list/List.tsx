import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, useImperativeHandle, useRef } from 'react';

import { RefreshControl } from '#/platform/refresh';

import type { VerticalListProps } from './types';
import { useVisible } from './useVisible';

/** Items below each other, of which only those near the screen are drawn. */
export function List<Item>({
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
  shareOfList = false,
  onRefresh,
  refreshing = false,
  onScroll,
  style,
  contentStyle,
}: VerticalListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated = true) => void list.current?.scrollToIndex({ index, animated }),
  }));
  const visible = useVisible(onVisible, {
    [shareOfList ? 'viewAreaCoveragePercentThreshold' : 'itemVisiblePercentThreshold']:
      visibleShare,
  });
  return (
    <FlashList
      ref={list}
      data={items}
      keyExtractor={keyOf}
      // What an item remembers is not for the next one that takes its place.
      renderItem={({ item, index }) => (
        <Fragment key={keyOf(item, index)}>{renderItem(item, index)}</Fragment>
      )}
      initialScrollIndex={startAt}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      onEndReached={onEnd}
      onEndReachedThreshold={endDistance}
      viewabilityConfigCallbackPairs={visible}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
      // New items above are news, and not to be scrolled away.
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      style={style as object}
      contentContainerStyle={contentStyle}
    />
  );
}
