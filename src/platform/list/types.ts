import type { ReactElement, ReactNode, Ref } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export interface ListHandle {
  /** `topInset` is the height of a header that covers the top of the list. */
  scrollTo(index: number, animated?: boolean, topInset?: number): void;
}

export interface ListProps<Item> {
  ref?: Ref<ListHandle>;
  items: readonly Item[];
  keyExtractor: (item: Item, index: number) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  initialScrollIndex?: number;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Shown if there are no items. */
  empty?: ReactElement | null;

  /** Called when the end comes near, to load more items. */
  onEndReached?: () => void;
  /** In viewport heights. */
  onEndReachedThreshold?: number;

  /** Called with the indexes of all visible items, and of those whose visibility has changed. */
  onVisibleItemsChange?: (visible: number[], changed: number[]) => void;
  /** How much of an item has to be visible. */
  visiblePercentThreshold?: number;

  /** Called with the scroll offset in points. */
  onScroll?: (distance: number) => void;

  /** Overscroll on iOS. Defaults to true. */
  bounces?: boolean;

  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * On phones, views are recycled for other items. Give stateful components a key, and use `useItemState` for
 * state that has to persist while an item is off screen.
 */
export interface VerticalListProps<Item> extends ListProps<Item> {
  /** For pages whose items are all different. Disables recycling, and keeps items mounted in browsers. */
  hasMixedItems?: boolean;
  /**
   * For mixed items on phones: whether an item loads long before it’s in view and stays mounted, however many there
   * are. All others are recycled.
   */
  staysMounted?: (item: Item) => boolean;
  /** Enough to fill the screen. Used in browsers until heights are measured. */
  initialNumToRender?: number;
  /** Applies the threshold to the viewport instead of the item, for items that may be taller than it. */
  usesViewAreaThreshold?: boolean;
  /** Updated with the scroll offset, on phones by the native driver. */
  scrollY?: Animated.Value;
  onRefresh?: () => void;
  refreshing?: boolean;
}

export interface PagerProps<Item> extends ListProps<Item> {
  /** The height of each page. */
  height: number;
}
