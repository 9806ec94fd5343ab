import type { ReactElement, ReactNode, Ref } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export interface ListHandle {
  /** `covered` is what something hides at the top of the list, in points. */
  scrollTo(index: number, animated?: boolean, covered?: number): void;
}

export interface ListProps<Item> {
  ref?: Ref<ListHandle>;
  items: readonly Item[];
  keyExtractor: (item: Item, index: number) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  initialScrollIndex?: number;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Shown while there are no items. */
  empty?: ReactElement | null;

  /** The end comes near: time to fetch more. */
  onEndReached?: () => void;
  /** How near, in lengths of the list. */
  onEndReachedThreshold?: number;

  /** Indexes of the items now in view, and of those that have come or gone. */
  onVisibleItemsChange?: (visible: number[], changed: number[]) => void;
  /** The share of an item, in percent, that counts as being in view. */
  visiblePercentThreshold?: number;

  /** How far it was scrolled from its start, in points. */
  onScroll?: (distance: number) => void;

  /** Gives way when it is pulled over its ends, as it does unless told otherwise. */
  bounces?: boolean;

  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * On phones, a long list uses the views of an item that has left for one that comes: what has a
 * state of its own is given a key, and `useItemState` where the state is to be there again.
 */
export interface VerticalListProps<Item> extends ListProps<Item> {
  /** Every item is another: a browser keeps those that it has drawn. */
  hasMixedItems?: boolean;
  /** As many as usually fill a screen: a browser draws them before it knows their heights. */
  initialNumToRender?: number;
  /** The share counts against the list and not the item, which may be higher than the screen. */
  usesViewAreaThreshold?: boolean;
  /**
   * Follows the scrolled distance. On phones, what is drawn from it moves smoothly even while
   * JavaScript is busy.
   */
  scrollY?: Animated.Value;
  onRefresh?: () => void;
  refreshing?: boolean;
}

export interface PagerProps<Item> extends ListProps<Item> {
  /** Of every page. */
  height: number;
}
