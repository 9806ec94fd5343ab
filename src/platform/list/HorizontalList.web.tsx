import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';

import { getScrollElement } from '#/platform/element';
import { localisation } from '#/platform/localisation';
import { useMouseScroll } from '#/platform/mouse/useMouseScroll';

import type { ListProps } from './types';

/** Number of items to render initially, and to add when the last one comes near. */
const BATCH_SIZE = 8;

/** Uses intersection observers, because FlatList miscalculates visible items in right-to-left browsers. */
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
  const list = useRef<ScrollViewInstance>(null);
  const cells = useRef(new Map<number, HTMLElement>());
  const [renderedCount, setRenderedCount] = useState(initialScrollIndex + BATCH_SIZE);
  const renderedItems = items.slice(0, renderedCount);
  useMouseScroll(list);

  function scrollTo(index: number, animated = true) {
    const element = getScrollElement(list);
    const cell = cells.current.get(index)?.getBoundingClientRect();
    const frame = element.getBoundingClientRect();
    if (!cell) return;
    const left = localisation.isRightToLeft ? cell.right - frame.right : cell.left - frame.left;
    element.scrollBy({ left, behavior: animated ? 'smooth' : 'instant' });
  }
  useImperativeHandle(ref, () => ({ scrollTo }));
  const scrollToStart = useEffectEvent(
    () => initialScrollIndex > 0 && scrollTo(initialScrollIndex, false),
  );
  useEffect(() => void scrollToStart(), []);

  const renderMore = useEffectEvent(() =>
    renderedCount < items.length ? setRenderedCount(renderedCount + BATCH_SIZE) : onEndReached?.(),
  );
  useEffect(() => {
    const last = cells.current.get(renderedItems.length - 1);
    const margin = `0px ${onEndReachedThreshold * 100}%`;
    return (
      last &&
      observeCells([last], { root: getScrollElement(list), rootMargin: margin }, ([entry]) => {
        if (entry?.isIntersecting) renderMore();
      })
    );
  }, [renderedItems.length, onEndReachedThreshold]);

  const visibleKeys = useRef(new Set<string>());
  const reportVisibleItems = useEffectEvent((entries: IntersectionObserverEntry[]) => {
    const keys = renderedItems.map(keyExtractor);
    const changed = entries.flatMap(({ target, intersectionRatio }) => {
      const [index = -1] = [...cells.current].find(([, cell]) => cell === target) ?? [];
      const key = keys[index];
      const isVisible = intersectionRatio > 0 && intersectionRatio >= visiblePercentThreshold / 100;
      if (key === undefined || visibleKeys.current.has(key) === isVisible) return [];
      if (isVisible) visibleKeys.current.add(key);
      else visibleKeys.current.delete(key);
      return index;
    });
    const visible = keys.flatMap((key, index) => (visibleKeys.current.has(key) ? index : []));
    if (changed.length > 0) onVisibleItemsChange?.(visible, changed);
  });
  useEffect(
    () =>
      observeCells(
        [...cells.current.values()],
        { root: getScrollElement(list), threshold: visiblePercentThreshold / 100 },
        reportVisibleItems,
      ),
    [items, renderedCount, visiblePercentThreshold],
  );

  return (
    <ScrollView
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      // The scroll offset is negative in right-to-left layouts.
      onScroll={({ nativeEvent }) => onScroll?.(Math.abs(nativeEvent.contentOffset.x))}
      style={style}
      contentContainerStyle={contentStyle}
    >
      {header}
      {renderedItems.map((item, index) => (
        <View
          key={keyExtractor(item, index)}
          // React Native for Web doesn’t support cleanup functions of refs.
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

function observeCells(
  cells: HTMLElement[],
  options: IntersectionObserverInit,
  onChange: (entries: IntersectionObserverEntry[]) => void,
) {
  const observer = new IntersectionObserver(onChange, options);
  for (const cell of cells) observer.observe(cell);
  return () => observer.disconnect();
}
