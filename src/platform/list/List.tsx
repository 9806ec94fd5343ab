import { AnimatedFlashList, FlashList, type FlashListRef } from '@shopify/flash-list';
import { useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '#/platform/motion';
import { RefreshControl } from '#/platform/refresh';

import { ItemStateProvider, useItemStates } from './itemState';
import { toFlatListProps, useListHandle } from './shared';
import type { VerticalListProps } from './types';
import { useViewability } from './useViewability';

/** Items below each other, of which only those near the screen are drawn. */
export function List<Item>(props: VerticalListProps<Item>) {
  const {
    keyExtractor,
    renderItem,
    hasMixedItems,
    usesViewAreaThreshold,
    onRefresh,
    refreshing = false,
    onScroll,
  } = props;
  const memory = useItemStates();
  const [{ Scroller, follow }] = useState(() => scrollerFor<Item>(props.scrollY));
  const list = useListHandle<FlashListRef<Item>>(props.ref);
  const visible = useViewability(props.onVisibleItemsChange, {
    [usesViewAreaThreshold ? 'viewAreaCoveragePercentThreshold' : 'itemVisiblePercentThreshold']:
      props.visiblePercentThreshold ?? 50,
  });
  return (
    <Scroller
      {...toFlatListProps(props)}
      ref={list}
      renderItem={({ item, index }) => {
        const name = keyExtractor(item, index);
        return (
          // Every row of a page is another: its views are of no use to the others.
          <ItemStateProvider key={hasMixedItems ? name : undefined} memory={memory} name={name}>
            {renderItem(item, index)}
          </ItemStateProvider>
        );
      }}
      viewabilityConfigCallbackPairs={visible}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onScroll={follow ?? (({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y))}
      // New items at the top should be seen, so the list does not scroll to keep its place.
      maintainVisibleContentPosition={{ disabled: true }}
      // Of iPhones: the field that is typed in stays above the keyboard.
      automaticallyAdjustKeyboardInsets={hasMixedItems}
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
