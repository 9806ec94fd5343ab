import { AnimatedFlashList, FlashList, type FlashListRef } from '@shopify/flash-list';
import { useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '#/platform/motion';
import { RefreshControl } from '#/platform/refresh';

import { Item, useListMemory } from './itemState';
import { commonProps, useList } from './shared';
import type { VerticalListProps } from './types';
import { useVisible } from './useVisible';

/** Items below each other, of which only those near the screen are drawn. */
export function List<Item>(props: VerticalListProps<Item>) {
  const { keyOf, renderItem, isPage, shareOfList, onRefresh, refreshing = false, onScroll } = props;
  const memory = useListMemory();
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
      renderItem={({ item, index }) => {
        const name = keyOf(item, index);
        return (
          // Every row of a page is another: its views are of no use to the others.
          <Item key={isPage ? name : undefined} memory={memory} name={name}>
            {renderItem(item, index)}
          </Item>
        );
      }}
      viewabilityConfigCallbackPairs={visible}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onScroll={follow ?? (({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y))}
      // New items at the top should be seen, so the list does not scroll to keep its place.
      maintainVisibleContentPosition={{ disabled: true }}
      // Of iPhones: the field that is typed in stays above the keyboard.
      automaticallyAdjustKeyboardInsets={isPage}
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
