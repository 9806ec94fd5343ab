import { useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';

import { useDrag } from '#/platform/gestures';
import { localisation } from '#/platform/localisation';
import { useCanAutoplay } from '#/platform/motion';
import { adjustable } from '#/platform/press';

import { sliderOverlayStyle, useWheelAndMouse } from './pointer';
import type { CarouselProps } from './types';
import { useTrack } from './useTrack';

/**
 * Shows one slide at a time. Slides are laid out on an endless track: in a loop of three, positions 3
 * and -3 show the first slide again. Only positions near the current one are rendered.
 */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { ref, label, items, renderItem, width, height, enabled = true, reverse, style } = props;
  // 1 if the next slide is on the right, -1 if it’s on the left. A reversed carousel isn’t mirrored.
  const direction = localisation.isRightToLeft && !reverse ? -1 : 1;
  const [isFocused, setFocused] = useState(false);
  const canAutoplay = useCanAutoplay() && !isFocused;
  const track = useTrack({
    ...props,
    autoplayInterval: canAutoplay ? props.autoplayInterval : undefined,
  });
  const canSwipe = enabled && items.length > 1;
  useImperativeHandle(ref, () => ({ scrollTo: track.moveToIndex }));

  const view = useRef<ViewInstance>(null);
  const drag = useDrag({
    axis: 'x',
    onStart: track.hold,
    onMove: (distance) => track.drag((-direction * distance) / width),
    onEnd: (_distance, speed) => track.release((-direction * speed) / width),
  });
  useWheelAndMouse(view, (step) => enabled && track.moveBy(step * direction));

  return (
    <View
      ref={view}
      {...(canSwipe && drag)}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[styles.window, { width, height }, style]}
    >
      {canSwipe && label && (
        <View
          {...adjustable({
            label,
            text: `${track.index + 1} / ${items.length}`,
            value: track.index,
            min: 0,
            max: items.length - 1,
            direction,
            onChange: track.moveToIndex,
          })}
          style={[StyleSheet.absoluteFill, sliderOverlayStyle]}
        />
      )}
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          {
            transform: [
              { translateX: Animated.multiply(track.animatedPosition, -direction * width) },
            ],
          },
        ]}
      >
        {track.positions.map(({ position, index, isShown }) => (
          <View
            key={position}
            aria-hidden={!isShown}
            style={[
              styles.slide,
              !isShown && styles.hidden,
              { width, height, transform: [{ translateX: direction * position * width }] },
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
  // Vertical swipes still scroll the page.
  window: { overflow: 'hidden', touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  slide: { position: 'absolute', top: 0, start: 0 },
  // Removes the slide’s buttons from the tab order in browsers.
  hidden: { visibility: 'hidden' } as ViewStyle,
});
