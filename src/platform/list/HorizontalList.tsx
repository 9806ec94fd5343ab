import { useRef, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { localisation } from '#/platform/localisation';

import { useItemState } from './itemState';
import { toFlatListProps, useListHandle } from './shared';
import type { ListProps } from './types';
import { useViewability } from './useViewability';

/** A horizontal FlatList. Inside a vertical list, it keeps its scroll offset while it’s off screen. */
export function HorizontalList<Item>(props: ListProps<Item>) {
  const list = useListHandle<FlatList<Item>>(props.ref);
  const viewabilityPairs = useViewability(props.onVisibleItemsChange, {
    itemVisiblePercentThreshold: props.visiblePercentThreshold ?? 50,
  });
  const [offset, saveOffset] = useItemState('offset', 0);
  const [initialOffset] = useState(offset > 0 ? { x: offset, y: 0 } : undefined);
  const isRestored = useRef(!initialOffset);

  /** Android drops the initial offset during the first layout if it’s from right to left. */
  function restoreOffset() {
    if (!isRestored.current) list.current?.scrollToOffset({ offset, animated: false });
    isRestored.current = true;
  }
  const handleScrollEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    saveOffset(getOffset(nativeEvent));
  return (
    <FlatList
      {...toFlatListProps(props)}
      ref={list}
      horizontal
      contentOffset={initialOffset}
      onScroll={({ nativeEvent }) => props.onScroll?.(getOffset(nativeEvent))}
      onContentSizeChange={restoreOffset}
      // Without momentum, only the drag ends.
      onScrollEndDrag={handleScrollEnd}
      onMomentumScrollEnd={handleScrollEnd}
      renderItem={({ item, index }) => <>{props.renderItem(item, index)}</>}
      viewabilityConfigCallbackPairs={viewabilityPairs}
      onScrollToIndexFailed={() => {}}
      showsHorizontalScrollIndicator={false}
      // On iPhones, a tap on the status bar only scrolls the page up if it has a single scroll view for that.
      scrollsToTop={false}
      style={props.style}
    />
  );
}

/** The distance from the start. Scroll events have the distance from the left, also in right-to-left layouts. */
const getOffset = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
  localisation.isRightToLeft
    ? contentSize.width - layoutMeasurement.width - contentOffset.x
    : contentOffset.x;
