import { AnimatedFlashList, FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '#/platform/motion';
import { RefreshControl } from '#/platform/refresh';

import { commonProps, useList } from './shared';
import type { VerticalListProps } from './types';
import { useVisible } from './useVisible';

/** Items below each other, of which only those near the screen are drawn. */
export function List<Item>(props: VerticalListProps<Item>) {
  const { keyOf, renderItem, shareOfList, onRefresh, refreshing = false, onScroll } = props;
  const [{ Scroller, follow }] = useState(() => scrollerFor<Item>(props.scrolled));
  const list = useList<FlashListRef<Item>>(props.ref);
  const visible = useVisible(props.onVisible, {
    [shareOfList ? 'viewAreaCoveragePercentThreshold' : 'itemVisiblePercentThreshold']:
      props.visibleShare ?? 50,
  });
  return (
    <Scroller
      {...commonProps(props)}
      ref={list}
      // The list reuses its views: without a key, an item would inherit the state of another.
      renderItem={({ item, index }) => (
        <Fragment key={keyOf(item, index)}>{renderItem(item, index)}</Fragment>
      )}
      viewabilityConfigCallbackPairs={visible}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onScroll={follow ?? (({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y))}
      // New items at the top should be seen, so the list does not scroll to keep its place.
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      style={props.style as object}
    />
  );
}

function scrollerFor<Item>(scrolled?: Animated.Value) {
  if (!scrolled) return { Scroller: FlashList<Item> };
  return {
    Scroller: AnimatedFlashList as typeof FlashList<Item>,
    follow: Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], nativeDriver),
  };
}
