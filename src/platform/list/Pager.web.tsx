import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { getDomElement } from '#/platform/element';

import type { PagerProps } from './types';

/**
 * Pages above each other, which come to rest one at a time. The browser itself moves them, also
 * while the script is busy; only the neighbours of the one that shows are drawn with it.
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
  const list = useRef<View>(null);
  const [shown, setShown] = useState(initialScrollIndex);
  const told = useRef(-1);

  function scrollTo(index: number, animated = true) {
    const behavior = animated ? 'smooth' : 'instant';
    getDomElement(list).scrollTo({ top: index * height, behavior });
  }
  useImperativeHandle(ref, () => ({ scrollTo }));

  const follow = useEffectEvent(() => {
    const place = getDomElement(list).scrollTop / height;
    const nearest = Math.round(place);
    setShown(nearest);
    const isVisible = 1 - Math.abs(place - nearest) >= visiblePercentThreshold / 100;
    if (!isVisible || nearest === told.current || !items[nearest]) return;
    props.onVisibleItemsChange?.([nearest], [told.current, nearest]);
    told.current = nearest;
  });
  const start = useEffectEvent(() => scrollTo(initialScrollIndex, false));
  useLayoutEffect(() => start(), []);
  useEffect(() => {
    const element = getDomElement(list);
    follow();
    element.addEventListener('scroll', follow, { passive: true });
    return () => element.removeEventListener('scroll', follow);
  }, []);

  return (
    <View ref={list} style={[styles.list, { height }, style]}>
      {items.map((item, index) => (
        <View key={keyExtractor(item, index)} style={[styles.page, { height }]}>
          {Math.abs(index - shown) <= 1 && renderItem(item, index)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    overflowX: 'hidden',
    overflowY: 'scroll',
    // What is drawn in a page must not move it.
    overflowAnchor: 'none',
    overscrollBehavior: 'contain',
    scrollbarWidth: 'none',
    scrollSnapType: 'y mandatory',
  } as ViewStyle,
  // However hard the finger pushed, the next page stops it.
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
});
