import { useImperativeHandle, useRef } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';

import { localisation } from '#/platform/localisation';

import { usePointer } from './pointer';
import type { CarouselProps } from './types';
import { useDrag } from './useDrag';
import { useTrack } from './useTrack';

export type { CarouselHandle, CarouselProps } from './types';

/** The way in which the slides follow each other on the screen. */
const direction = localisation.isRightToLeft ? -1 : 1;

/**
 * Slides side by side, of which one is shown. They stand on an endless track by their places, so
 * that a loop has neither a beginning nor an end; only those near the shown one are drawn.
 */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { ref, items, renderItem, width, height, enabled = true, style } = props;
  const track = useTrack(props);
  useImperativeHandle(ref, () => ({ moveTo: track.moveToIndex }));

  const view = useRef<View>(null);
  const drag = useDrag({
    onStart: track.hold,
    onMove: (distance) => track.drag((-direction * distance) / width),
    onEnd: (speed) => track.release((-direction * speed) / width),
  });
  usePointer(view, (step) => enabled && track.moveBy(step * direction));

  return (
    <View
      ref={view}
      {...(enabled && items.length > 1 && drag)}
      style={[styles.window, { width, height }, style]}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { transform: [{ translateX: Animated.multiply(track.position, -direction * width) }] },
        ]}
      >
        {track.places.map(({ place, index, isShown }) => (
          <View
            key={place}
            aria-hidden={!isShown}
            style={[
              styles.slide,
              !isShown && styles.hidden,
              { width, height, transform: [{ translateX: direction * place * width }] },
            ]}
          >
            {renderItem(items[index] as Item, index)}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // A finger that moves up or down still scrolls the page.
  window: { overflow: 'hidden', touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  slide: { position: 'absolute', top: 0, start: 0 },
  // Browsers would let the tab key lead to it.
  hidden: { visibility: 'hidden' } as ViewStyle,
});
