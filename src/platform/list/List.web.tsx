import {
  memo,
  type ReactNode,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';

import { getDomElement } from '#/platform/element';
import { RefreshControl } from '#/platform/refresh';

import { ItemStateProvider as ListItem, useItemStates } from './itemState';
import { getRenderWindow, getItemOffsets, getVisibleIndexes } from './renderWindow';
import { useScrollTarget } from './useScrollTarget';
import type { VerticalListProps } from './types';

/** For the first render, before any heights are measured. */
const getInitialWindow = (end: number) => ({ first: 0, end, above: 0, below: 0 });

/** Scrolling has ended if there was no scroll event for this long. */
const SCROLL_END_MS = 100;

/**
 * A virtualised vertical list. In browsers, FlashList stutters during flings, because it renders all new
 * items in one batch, and loses its scroll position while another screen hides it.
 */
export function List<Item>(props: VerticalListProps<Item>) {
  const { items, renderItem, hasMixedItems = false, onRefresh, refreshing = false } = props;
  const [initialWindow] = useState(() => getInitialWindow(props.initialNumToRender ?? 3));
  const keys = items.map(props.keyExtractor);
  const list = useRef<ViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const heights = useRef(new Map<string, number>());
  const layout = useRef({ offsets: [0], offsetTop: 0 });
  const [rendered, setRendered] = useState(initialWindow);
  // The spacers of removed items would push the empty state out of view.
  if (items.length === 0 && rendered !== initialWindow) setRendered(initialWindow);
  const isScrolling = useRef(false);
  const itemStates = useItemStates();
  const reportVisibleItems = useVisibleItems(props, keys);
  const reportEnd = useEndReached(props);
  const scrollTarget = useScrollTarget(list, (key) => {
    const { offsetTop, offsets } = layout.current;
    const index = keys.indexOf(key);
    return index < 0 ? undefined : offsetTop + (offsets[index] ?? 0);
  });

  /** Runs on every scroll event, so it doesn’t measure items. */
  const updateWindow = useEffectEvent(() => {
    if (!list.current) return;
    const { scrollTop, clientHeight: height } = getDomElement(list);
    // The height is 0 while another screen hides the list.
    if (height === 0 || items.length === 0) return;
    const { offsets, offsetTop } = layout.current;
    const start = scrollTop - offsetTop;
    const end = start + height;
    const next = getRenderWindow(offsets, rendered, {
      viewport: [start, end],
      isScrolling: isScrolling.current,
      isPage: hasMixedItems,
    });
    if (next.first !== rendered.first || next.end !== rendered.end)
      startTransition(() => setRendered(next));
    // Items passed during a fling don’t count as visible.
    if (!isScrolling.current) reportVisibleItems(offsets, [start, end]);
    // Prefetches earlier while the list isn’t scrolling.
    const threshold = (props.onEndReachedThreshold ?? 0.5) + (isScrolling.current ? 0 : 2.5);
    reportEnd((offsets.at(-1) ?? 0) - end < threshold * height);
  });

  const measure = useEffectEvent(() => {
    // The resize observer may still fire while the list unmounts.
    if (!list.current) return;
    const { scrollTop, clientHeight } = getDomElement(list);
    if (clientHeight === 0) return;
    for (const cell of getDomElement(content).querySelectorAll<HTMLElement>(
      ':scope > [data-key]',
    )) {
      heights.current.set(cell.dataset.key ?? '', cell.getBoundingClientRect().height);
    }
    const [listTop, boxTop] = [list, content].map(
      (view) => getDomElement(view).getBoundingClientRect().top,
    );
    layout.current = {
      offsets: getItemOffsets(keys.map((key) => heights.current.get(key))),
      offsetTop: (boxTop ?? 0) - (listTop ?? 0) + scrollTop,
    };
    if (hasMixedItems) scrollTarget.correct();
    updateWindow();
  });

  const reportScroll = useEffectEvent((distance: number) => {
    props.scrollY?.setValue(distance);
    props.onScroll?.(distance);
  });

  useEffect(() => {
    // The resize observer measures the first items once they’re laid out, without forcing a layout.
    if (heights.current.size > 0) measure();
  }, [items, rendered]);
  useEffect(() => {
    const scroller = getDomElement(list);
    let endTimer: ReturnType<typeof setTimeout> | undefined;
    function onScroll() {
      isScrolling.current = true;
      clearTimeout(endTimer);
      endTimer = setTimeout(() => {
        isScrolling.current = false;
        updateWindow();
      }, SCROLL_END_MS);
      updateWindow();
      reportScroll(scroller.scrollTop);
    }
    const resizeObserver = new ResizeObserver(() => measure());
    resizeObserver.observe(scroller);
    resizeObserver.observe(getDomElement(content));
    scroller.addEventListener('scroll', onScroll, { passive: true });
    return () => {
      clearTimeout(endTimer);
      resizeObserver.disconnect();
      scroller.removeEventListener('scroll', onScroll);
    };
  }, []);

  useImperativeHandle(props.ref, () => ({
    scrollTo: (index: number, ...how) => scrollTarget.scrollTo(keys[index] ?? '', ...how),
  }));

  const scroller = (
    <View ref={list} style={[styles.list, !onRefresh && props.style]}>
      <View style={props.contentStyle}>
        {props.header}
        <View ref={content}>
          <View style={{ height: rendered.above }} />
          {items.slice(rendered.first, rendered.end).map((item, offset) => {
            const index = rendered.first + offset;
            const key = keys[index] ?? '';
            return (
              <Cell
                key={key}
                itemKey={key}
                item={item}
                index={index}
                render={renderItem}
                itemStates={itemStates}
              />
            );
          })}
          <View style={{ height: rendered.below }} />
        </View>
        {items.length === 0 && props.empty}
        {props.footer}
      </View>
    </View>
  );
  if (!onRefresh) return scroller;
  return (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={onRefresh}
      style={[styles.fill, props.style]}
    >
      {scroller}
    </RefreshControl>
  );
}

interface CellProps<Item> {
  itemKey: string;
  item: Item;
  index: number;
  render: (item: Item, index: number) => ReactNode;
  itemStates: ReturnType<typeof useItemStates>;
}

/** Memoised, so that scrolling doesn’t render existing items again. */
const Cell = memo(<Item,>({ itemKey, item, index, render, itemStates }: CellProps<Item>) => (
  <View {...{ dataSet: { key: itemKey } }}>
    <ListItem itemStates={itemStates} itemKey={itemKey}>
      {render(item, index)}
    </ListItem>
  </View>
)) as <Item>(props: CellProps<Item>) => ReactNode;

function useVisibleItems<Item>(
  {
    onVisibleItemsChange,
    visiblePercentThreshold = 50,
    usesViewAreaThreshold = false,
  }: VerticalListProps<Item>,
  keys: string[],
) {
  const lastVisible = useRef(new Map<string, number>());

  return function report(starts: number[], viewport: [from: number, to: number]) {
    const previous = lastVisible.current;
    const visible = getVisibleIndexes(
      starts,
      viewport,
      visiblePercentThreshold / 100,
      usesViewAreaThreshold,
    );
    lastVisible.current = new Map(visible.map((index) => [keys[index] ?? '', index]));
    const added = visible.filter((index) => !previous.has(keys[index] ?? ''));
    const removed = [...previous].flatMap(([key, index]) =>
      lastVisible.current.has(key) ? [] : index,
    );
    if (added.length + removed.length > 0) onVisibleItemsChange?.(visible, [...added, ...removed]);
  };
}

/** Calls `onEndReached` once for the same items, and again if the customer scrolls away and back. */
function useEndReached<Item>({ items, onEndReached }: VerticalListProps<Item>) {
  const reportedItems = useRef<readonly Item[]>(null);

  return function report(isNear: boolean) {
    if (isNear && items.length > 0 && reportedItems.current !== items) onEndReached?.();
    reportedItems.current = isNear ? items : null;
  };
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1, flexShrink: 1 },
  list: {
    flexGrow: 1,
    flexShrink: 1,
    overflowX: 'hidden',
    overflowY: 'auto',
    transform: 'translateZ(0)',
  } as ViewStyle,
});
