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
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { getDomElement } from '#/platform/element';
import { RefreshControl } from '#/platform/refresh';

import { ItemStateProvider as ListItem, useItemStates } from './itemState';
import { getRenderWindow, getItemOffsets, getVisibleIndexes } from './renderWindow';
import { useScrollTarget } from './useScrollTarget';
import type { VerticalListProps } from './types';

/** Before any height is known. */
const spanAtFirst = (end: number) => ({ first: 0, end, above: 0, below: 0 });

/** Milliseconds after the last step of a scroll. */
const REST = 100;

/**
 * Items below each other, of which only those near the screen are drawn. In a browser, FlashList
 * draws its new items all at once, which makes a fling stutter, and forgets its place while another
 * screen hides it. This one does neither.
 */
export function List<Item>(props: VerticalListProps<Item>) {
  const { items, renderItem, hasMixedItems = false, onRefresh, refreshing = false } = props;
  const [start] = useState(() => spanAtFirst(props.initialNumToRender ?? 3));
  const keys = items.map(props.keyExtractor);
  const list = useRef<View>(null);
  const box = useRef<View>(null);
  const heights = useRef(new Map<string, number>());
  const measures = useRef({ starts: [0], above: 0 });
  const [drawn, setDrawn] = useState(start);
  // The room of former items would push the message that there are none out of sight.
  if (items.length === 0 && drawn !== start) setDrawn(start);
  const isMoving = useRef(false);
  const memory = useItemStates();
  const tellVisible = useVisibleItems(props, keys);
  const tellEnd = useEnd(props);
  const aim = useScrollTarget(list, (key) => {
    const { above, starts } = measures.current;
    const index = keys.indexOf(key);
    return index < 0 ? undefined : above + (starts[index] ?? 0);
  });

  /** Runs on every scroll event, so it reads only the list's own size: measuring items is slow. */
  const follow = useEffectEvent(() => {
    if (!list.current) return;
    const { scrollTop, clientHeight: height } = getDomElement(list);
    // The list is hidden by another screen, or still empty.
    if (height === 0 || items.length === 0) return;
    const { starts, above } = measures.current;
    const from = scrollTop - above;
    const to = from + height;
    const next = getRenderWindow(starts, drawn, {
      viewport: [from, to],
      isMoving: isMoving.current,
      isPage: hasMixedItems,
    });
    if (next.first !== drawn.first || next.end !== drawn.end) startTransition(() => setDrawn(next));
    // Items that a fling rushes past do not count as seen.
    if (!isMoving.current) tellVisible(starts, [from, to]);
    // At rest there is time to load more, so the end counts as near from further away.
    const reach = (props.onEndReachedThreshold ?? 0.5) + (isMoving.current ? 0 : 2.5);
    tellEnd((starts.at(-1) ?? 0) - to < reach * height);
  });

  const measure = useEffectEvent(() => {
    // The browser tells of a change of size also while the list is being taken away.
    if (!list.current) return;
    const { scrollTop, clientHeight } = getDomElement(list);
    if (clientHeight === 0) return;
    for (const cell of getDomElement(box).querySelectorAll<HTMLElement>(':scope > [data-key]')) {
      heights.current.set(cell.dataset.key ?? '', cell.getBoundingClientRect().height);
    }
    const [listTop, boxTop] = [list, box].map(
      (view) => getDomElement(view).getBoundingClientRect().top,
    );
    measures.current = {
      starts: getItemOffsets(keys.map((key) => heights.current.get(key))),
      above: (boxTop ?? 0) - (listTop ?? 0) + scrollTop,
    };
    if (hasMixedItems) aim.correct();
    follow();
  });

  const tellScroll = useEffectEvent((distance: number) => {
    props.scrollY?.setValue(distance);
    props.onScroll?.(distance);
  });

  useEffect(() => measure(), [items, drawn]);
  useEffect(() => {
    const scroller = getDomElement(list);
    let rest: ReturnType<typeof setTimeout> | undefined;
    function onScroll() {
      isMoving.current = true;
      clearTimeout(rest);
      rest = setTimeout(() => {
        isMoving.current = false;
        follow();
      }, REST);
      follow();
      tellScroll(scroller.scrollTop);
    }
    const sizes = new ResizeObserver(() => measure());
    sizes.observe(scroller);
    sizes.observe(getDomElement(box));
    scroller.addEventListener('scroll', onScroll, { passive: true });
    return () => {
      clearTimeout(rest);
      sizes.disconnect();
      scroller.removeEventListener('scroll', onScroll);
    };
  }, []);

  useImperativeHandle(props.ref, () => ({
    scrollTo: (index: number, ...how) => aim.scrollTo(keys[index] ?? '', ...how),
  }));

  const scroller = (
    <View ref={list} style={[styles.list, !onRefresh && props.style]}>
      <View style={props.contentStyle}>
        {props.header}
        <View ref={box}>
          <View style={{ height: drawn.above }} />
          {items.slice(drawn.first, drawn.end).map((item, place) => {
            const index = drawn.first + place;
            const name = keys[index] ?? '';
            return (
              <Cell
                key={name}
                name={name}
                item={item}
                index={index}
                render={renderItem}
                memory={memory}
              />
            );
          })}
          <View style={{ height: drawn.below }} />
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
  name: string;
  item: Item;
  index: number;
  render: (item: Item, index: number) => ReactNode;
  memory: ReturnType<typeof useItemStates>;
}

/** Is not drawn again when other items come or go. */
const Cell = memo(<Item,>({ name, item, index, render, memory }: CellProps<Item>) => (
  <View {...{ dataSet: { key: name } }}>
    <ListItem memory={memory} name={name}>
      {render(item, index)}
    </ListItem>
  </View>
)) as <Item>(props: CellProps<Item>) => ReactNode;

/** Tells which items have come into view or left it. */
function useVisibleItems<Item>(
  {
    onVisibleItemsChange,
    visiblePercentThreshold = 50,
    usesViewAreaThreshold = false,
  }: VerticalListProps<Item>,
  keys: string[],
) {
  const told = useRef(new Map<string, number>());

  return function tell(starts: number[], seen: [from: number, to: number]) {
    const before = told.current;
    const visible = getVisibleIndexes(
      starts,
      seen,
      visiblePercentThreshold / 100,
      usesViewAreaThreshold,
    );
    told.current = new Map(visible.map((index) => [keys[index] ?? '', index]));
    const come = visible.filter((index) => !before.has(keys[index] ?? ''));
    const gone = [...before].flatMap(([key, index]) => (told.current.has(key) ? [] : index));
    if (come.length + gone.length > 0) onVisibleItemsChange?.(visible, [...come, ...gone]);
  };
}

/**
 * Calls `onEnd` when the end comes near: once for the same items, unless the shopper has left the
 * end in between.
 */
function useEnd<Item>({ items, onEndReached }: VerticalListProps<Item>) {
  const asked = useRef<readonly Item[]>(null);

  return function tell(isNear: boolean) {
    if (isNear && items.length > 0 && asked.current !== items) onEndReached?.();
    asked.current = isNear ? items : null;
  };
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1, flexShrink: 1 },
  list: {
    flexGrow: 1,
    flexShrink: 1,
    overflowX: 'hidden',
    overflowY: 'auto',
    scrollbarWidth: 'none',
    transform: 'translateZ(0)',
  } as ViewStyle,
});
