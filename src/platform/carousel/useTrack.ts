import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { nativeDriver } from '#/platform/motion';

import {
  getRenderedPositions,
  toSlideIndex,
  getNearestPosition,
  getSnapPosition,
} from './positions';
import type { CarouselProps } from './types';

type TrackProps = Pick<
  CarouselProps<unknown>,
  | 'items'
  | 'initialIndex'
  | 'loop'
  | 'autoplayInterval'
  | 'reverse'
  | 'duration'
  | 'onSettle'
  | 'onProgress'
>;

/** The carousel’s position on its track, and the functions that change it. */
export function useTrack({
  items: { length: count },
  initialIndex = 0,
  loop = false,
  autoplayInterval,
  reverse = false,
  duration = 500,
  onSettle,
  onProgress,
}: TrackProps) {
  const [animatedPosition] = useState(() => new Animated.Value(initialIndex));
  /** `to` is the current position or the target of the animation. */
  const [{ from, to, isMoving }, setState] = useState({
    from: initialIndex,
    to: initialIndex,
    isMoving: false,
  });
  const dragRef = useRef({ start: initialIndex, position: initialIndex });

  const isOnTrack = (position: number) => loop || (position >= 0 && position < count);

  function moveTo(position: number, moveDuration = duration) {
    if (!isOnTrack(position)) return;
    setState({ from: to, to: position, isMoving: true });
    Animated.timing(animatedPosition, {
      toValue: position,
      duration: moveDuration,
      easing: Easing.out(Easing.cubic),
      ...nativeDriver,
    }).start(({ finished }) => {
      if (finished) setState({ from: position, to: position, isMoving: false });
    });
  }

  const settledPosition = useRef(initialIndex);
  const settle = useEffectEvent(() => {
    if (isMoving || settledPosition.current === to) return;
    settledPosition.current = to;
    onSettle?.(toSlideIndex(to, count));
  });
  useEffect(() => settle(), [isMoving, to]);

  const report = useEffectEvent((value: number) => {
    dragRef.current.position = value;
    onProgress?.(loop ? toSlideIndex(value, count) : value);
  });
  useEffect(() => {
    const id = animatedPosition.addListener(({ value }) => report(value));
    return () => animatedPosition.removeListener(id);
  }, [animatedPosition]);

  const playNext = useEffectEvent(() => moveTo(to + (reverse ? -1 : 1)));
  const isPlaying = Boolean(autoplayInterval) && count > 1 && !isMoving;
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setTimeout(playNext, autoplayInterval);
    return () => clearTimeout(timer);
  }, [isPlaying, autoplayInterval, to]);

  return {
    animatedPosition,
    /** The current slide, or the target of the animation. */
    index: toSlideIndex(to, count),
    positions: getRenderedPositions({ from, to, count, loop, isMoving }),

    moveBy: (step: number) => moveTo(to + step),
    moveToIndex(index: number) {
      const position = loop ? getNearestPosition(index, to, count) : index;
      moveTo(position, Math.abs(position - to) > 1 ? 0 : duration);
    },

    /** Stops the animation when a drag starts. */
    hold() {
      animatedPosition.stopAnimation();
      dragRef.current.start = dragRef.current.position;
      setState({ from: to, to, isMoving: true });
    },
    drag(slides: number) {
      const position = dragRef.current.start + slides;
      animatedPosition.setValue(loop ? position : applyEdgeResistance(position, count));
    },
    release(slidesPerMillisecond: number) {
      const position = getSnapPosition(to, dragRef.current.position, slidesPerMillisecond);
      moveTo(isOnTrack(position) ? position : to, duration / 2);
    },
  };
}

/** Beyond the first and last slide, the carousel moves a third as far as the finger. */
function applyEdgeResistance(position: number, count: number) {
  const edge = Math.min(Math.max(position, 0), count - 1);
  return edge + (position - edge) / 3;
}
