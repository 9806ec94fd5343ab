import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment } from 'react';

import { RefreshControl } from '#/platform/refresh';

import { commonProps, useList } from './shared';
import type { VerticalListProps } from './types';
import { useVisible } from './useVisible';

/** Items below each other, of which only those near the screen are drawn. */
export function List<Item>(props: VerticalListProps<Item>) {
  const { keyOf, renderItem, shareOfList, onRefresh, refreshing = false, onScroll } = props;
  const list = useList<FlashListRef<Item>>(props.ref);
  const visible = useVisible(props.onVisible, {
    [shareOfList ? 'viewAreaCoveragePercentThreshold' : 'itemVisiblePercentThreshold']:
      props.visibleShare ?? 50,
  });
  return (
    <FlashList
      {...commonProps(props)}
      ref={list}
      // What an item remembers is not for the next one that takes its place.
      renderItem={({ item, index }) => (
        <Fragment key={keyOf(item, index)}>{renderItem(item, index)}</Fragment>
      )}
      viewabilityConfigCallbackPairs={visible}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
      // New items above are news, and not to be scrolled away.
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      style={props.style as object}
    />
  );
}
