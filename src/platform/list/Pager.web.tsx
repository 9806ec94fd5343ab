import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';

import { getDomElement } from '#/platform/element';

import type { PagerProps } from './types';

/**
 * Full-height pages that snap vertically. Only the current page and its neighbours are rendered. CSS scroll
 * snapping stays smooth while JavaScript is busy.
 */
export function Pager<Item>(props: PagerProps<Item>) {
  const {
    ref,
    items,
    keyExtractor,
    renderItem,
    height,
    initialScrollIndex = 0,
    visiblePercentThreshold = 70,
    style,
  } = props;
  const list = useRef<ViewInstance>(null);
  const [currentIndex, setCurrentIndex] = useState(initialScrollIndex);
  const lastReported = useRef(-1);

  function scrollTo(index: number, animated = true) {
    const behavior = animated ? 'smooth' : 'instant';
    getDomElement(list).scrollTo({ top: index * height, behavior });
  }
  useImperativeHandle(ref, () => ({ scrollTo }));

  const handleScroll = useEffectEvent(() => {
    const position = getDomElement(list).scrollTop / height;
    const nearest = Math.round(position);
    setCurrentIndex(nearest);
    const isVisible = 1 - Math.abs(position - nearest) >= visiblePercentThreshold / 100;
    if (!isVisible || nearest === lastReported.current || !items[nearest]) return;
    props.onVisibleItemsChange?.([nearest], [lastReported.current, nearest]);
    lastReported.current = nearest;
  });
  const scrollToStart = useEffectEvent(() => scrollTo(initialScrollIndex, false));
  useLayoutEffect(() => scrollToStart(), []);
  useEffect(() => {
    const element = getDomElement(list);
    handleScroll();
    element.addEventListener('scroll', handleScroll, { passive: true });
    return () => element.removeEventListener('scroll', handleScroll);
  }, []);

  return (
    <View ref={list} style={[styles.list, { height }, style]}>
      {items.map((item, index) => (
        <View key={keyExtractor(item, index)} style={[styles.page, { height }]}>
          {Math.abs(index - currentIndex) <= 1 && renderItem(item, index)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    overflowX: 'hidden',
    overflowY: 'scroll',
    // Rendering a page’s content must not change the scroll position.
    overflowAnchor: 'none',
    overscrollBehavior: 'contain',
    scrollSnapType: 'y mandatory',
  } as ViewStyle,
  // A fling moves by one page at most.
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
});
