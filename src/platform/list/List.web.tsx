import { FlatList } from 'react-native';

import { RefreshControl } from '#/platform/refresh';

import { commonProps, useList } from './shared';
import type { VerticalListProps } from './types';
import { useVisible } from './useVisible';

/**
 * Items below each other, of which only those near the screen are drawn. Unlike the list for phones
 * this one keeps its place in a browser while another screen stands above it.
 */
export function List<Item>(props: VerticalListProps<Item>) {
  const { renderItem, shareOfList, onRefresh, refreshing = false, onScroll } = props;
  const list = useList<FlatList<Item>>(props.ref);
  const visible = useVisible(props.onVisible, {
    [shareOfList ? 'viewAreaCoveragePercentThreshold' : 'itemVisiblePercentThreshold']:
      props.visibleShare ?? 50,
  });
  return (
    <FlatList
      {...commonProps(props)}
      ref={list}
      renderItem={({ item, index }) => <>{renderItem(item, index)}</>}
      viewabilityConfigCallbackPairs={visible}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
      windowSize={5}
      initialNumToRender={3}
      maxToRenderPerBatch={2}
      updateCellsBatchingPeriod={16}
      showsVerticalScrollIndicator={false}
      style={props.style}
    />
  );
}
