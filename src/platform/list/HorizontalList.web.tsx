import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { localisation } from '#/platform/localisation';
import { useMouseScroll } from '#/platform/mouse/useMouseScroll';

import type { ListProps } from './types';

/** Items that are drawn at first, and added whenever the last of them comes near. */
const STEP = 8;

/**
 * Items side by side, which scroll freely. FlatList miscounts in a browser that reads from right to
 * left, so here the browser itself tells what is in view.
 */
export function HorizontalList<Item>({
  ref,
  items,
  keyExtractor,
  renderItem,
  initialScrollIndex = 0,
  header,
  footer,
  empty,
  onEndReached,
  onEndReachedThreshold = 0.5,
  onVisibleItemsChange,
  visiblePercentThreshold = 50,
  onScroll,
  style,
  contentStyle,
}: ListProps<Item>) {
  const row = useRef<ScrollView>(null);
  const cells = useRef(new Map<number, HTMLElement>());
  const [drawn, setDrawn] = useState(initialScrollIndex + STEP);
  const shown = items.slice(0, drawn);
  useMouseScroll(row);

  function scrollTo(index: number, animated = true) {
    const element = elementOf(row);
    const cell = cells.current.get(index)?.getBoundingClientRect();
    const frame = element.getBoundingClientRect();
    if (!cell) return;
    const left = localisation.isRightToLeft ? cell.right - frame.right : cell.left - frame.left;
    element.scrollBy({ left, behavior: animated ? 'smooth' : 'instant' });
  }
  useImperativeHandle(ref, () => ({ scrollTo }));
  const start = useEffectEvent(() => initialScrollIndex > 0 && scrollTo(initialScrollIndex, false));
  useEffect(() => void start(), []);

  const goOn = useEffectEvent(() =>
    drawn < items.length ? setDrawn(drawn + STEP) : onEndReached?.(),
  );
  useEffect(() => {
    const last = cells.current.get(shown.length - 1);
    const margin = `0px ${onEndReachedThreshold * 100}%`;
    return (
      last &&
      watch([last], { root: elementOf(row), rootMargin: margin }, ([entry]) => {
        if (entry?.isIntersecting) goOn();
      })
    );
  }, [shown.length, onEndReachedThreshold]);

  const inView = useRef(new Set<string>());
  const tell = useEffectEvent((entries: IntersectionObserverEntry[]) => {
    const keys = shown.map(keyExtractor);
    const changed = entries.flatMap(({ target, intersectionRatio }) => {
      const [index = -1] = [...cells.current].find(([, cell]) => cell === target) ?? [];
      const key = keys[index];
      const isInView = intersectionRatio > 0 && intersectionRatio >= visiblePercentThreshold / 100;
      if (key === undefined || inView.current.has(key) === isInView) return [];
      if (isInView) inView.current.add(key);
      else inView.current.delete(key);
      return index;
    });
    const visible = keys.flatMap((key, index) => (inView.current.has(key) ? index : []));
    if (changed.length > 0) onVisibleItemsChange?.(visible, changed);
  });
  useEffect(
    () =>
      watch(
        [...cells.current.values()],
        { root: elementOf(row), threshold: visiblePercentThreshold / 100 },
        tell,
      ),
    [items, drawn, visiblePercentThreshold],
  );

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      // In Arabic browsers count from the right, in negative numbers.
      onScroll={({ nativeEvent }) => onScroll?.(Math.abs(nativeEvent.contentOffset.x))}
      style={style}
      contentContainerStyle={contentStyle}
    >
      {header}
      {shown.map((item, index) => (
        <View
          key={keyExtractor(item, index)}
          // A view that leaves calls this with nothing, and no cleanup.
          ref={(cell) => {
            if (cell) cells.current.set(index, cell as unknown as HTMLElement);
            else cells.current.delete(index);
          }}
        >
          {renderItem(item, index)}
        </View>
      ))}
      {items.length === 0 && empty}
      {footer}
    </ScrollView>
  );
}

const elementOf = (row: { current: ScrollView | null }) =>
  row.current?.getScrollableNode() as HTMLElement;

function watch(
  cells: HTMLElement[],
  options: IntersectionObserverInit,
  onChange: (entries: IntersectionObserverEntry[]) => void,
) {
  const observer = new IntersectionObserver(onChange, options);
  for (const cell of cells) observer.observe(cell);
  return () => observer.disconnect();
}
