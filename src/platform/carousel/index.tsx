import { useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';

import { useDrag } from '#/platform/gestures';
import { localisation } from '#/platform/localisation';
import { useCanAutoplay } from '#/platform/motion';
import { adjustable } from '#/platform/press';

import { sliderOverlayStyle, useWheelAndMouse } from './pointer';
import type { CarouselProps } from './types';
import { useTrack } from './useTrack';

/**
 * Shows one slide at a time. Slides lie at the places of an endless track: in a loop of three,
 * place 3 holds the first slide again, and so does place -3. Only places near the shown one are
 * drawn.
 */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { ref, label, items, renderItem, width, height, enabled = true, reverse, style } = props;
  // 1 where the next slide lies to the right, -1 in Arabic, where it lies to the left. Slides that
  // go backwards come from the left by themselves.
  const direction = localisation.isRightToLeft && !reverse ? -1 : 1;
  const [isFocused, setFocused] = useState(false);
  const mayPlay = useCanAutoplay() && !isFocused;
  const track = useTrack({
    ...props,
    autoplayInterval: mayPlay ? props.autoplayInterval : undefined,
  });
  const canTurn = enabled && items.length > 1;
  useImperativeHandle(ref, () => ({ scrollTo: track.moveToIndex }));

  const view = useRef<View>(null);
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
      {...(canTurn && drag)}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[styles.window, { width, height }, style]}
    >
      {canTurn && label && (
        <View
          {...adjustable({
            label,
            text: `${track.index + 1} / ${items.length}`,
            value: track.index,
            min: 0,
            max: items.length - 1,
            ahead: direction,
            onChange: track.moveToIndex,
          })}
          style={[StyleSheet.absoluteFill, sliderOverlayStyle]}
        />
      )}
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
  // In a browser the tab key would still reach its buttons.
  hidden: { visibility: 'hidden' } as ViewStyle,
});
