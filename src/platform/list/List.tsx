import { AnimatedFlashList, FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { Animated, View, type ViewProps } from 'react-native';

import { nativeDriver } from '#/platform/motion';
import { RefreshControl } from '#/platform/refresh';

import { ItemStateProvider, useItemStates } from './itemState';
import { toFlatListProps, useListHandle } from './shared';
import type { VerticalListProps } from './types';
import { useViewability } from './useViewability';

/** A virtualised vertical list. */
export function List<Item>(props: VerticalListProps<Item>) {
  const {
    keyExtractor,
    renderItem,
    hasMixedItems,
    staysMounted,
    usesViewAreaThreshold,
    onRefresh,
    refreshing = false,
    onScroll,
  } = props;
  const itemStates = useItemStates();
  const [{ Scroller, follow: handleScroll }] = useState(() => createScroller<Item>(props.scrollY));
  const list = useListHandle<FlashListRef<Item>>(props.ref);
  const viewabilityPairs = useViewability(props.onVisibleItemsChange, {
    [usesViewAreaThreshold ? 'viewAreaCoveragePercentThreshold' : 'itemVisiblePercentThreshold']:
      props.visiblePercentThreshold ?? 50,
  });
  const [firstItem] = props.items;
  // FlashList only compares indexes: after a change of the sort order, it wouldn’t report any items.
  useEffect(() => list.current?.recomputeViewableItems(), [list, firstItem]);
  const getMixedItemType = (item: Item, index: number) =>
    staysMounted?.(item) === false ? 'recycled' : keyExtractor(item, index);
  return (
    <Scroller
      {...toFlatListProps(props)}
      ref={list}
      // `zIndex` orders the rows. If the view of one were reused for another, React Native would detach and
      // reattach all rows in between, so that videos flicker and screen readers lose their position.
      getItemType={hasMixedItems ? getMixedItemType : undefined}
      maxItemsInRecyclePool={hasMixedItems && !staysMounted ? MAX_HIDDEN_ROWS : undefined}
      drawDistance={staysMounted && 3000}
      CellRendererComponent={hasMixedItems ? StackedCell : undefined}
      renderItem={({ item, index }) => {
        const key = keyExtractor(item, index);
        return (
          // A key prevents recycling views between items that have nothing in common.
          <ItemStateProvider
            key={hasMixedItems ? key : undefined}
            itemStates={itemStates}
            itemKey={key}
          >
            {renderItem(item, index)}
          </ItemStateProvider>
        );
      }}
      viewabilityConfigCallbackPairs={viewabilityPairs}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onScroll={handleScroll ?? (({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y))}
      // New items at the top should be visible immediately.
      maintainVisibleContentPosition={{ disabled: true }}
      // Keeps the focused input above the keyboard on iOS.
      automaticallyAdjustKeyboardInsets={hasMixedItems}
      showsVerticalScrollIndicator={false}
      style={props.style}
    />
  );
}

/** Rows of a page that stay mounted while they’re off screen. */
const MAX_HIDDEN_ROWS = 10;

/** Draws each row over the previous one, although rows are mounted in any order. */
const StackedCell = ({ index, style, ...props }: ViewProps & { index: number }) => (
  <View {...props} style={[style, { zIndex: index }]} />
);

function createScroller<Item>(scrollY?: Animated.Value) {
  if (!scrollY) return { Scroller: FlashList<Item> };
  return {
    Scroller: AnimatedFlashList as typeof FlashList<Item>,
    follow: Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], nativeDriver),
  };
}
