import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { nativeDriver } from '#/platform/motion';

import { getRenderedPositions, toSlideIndex, getNearestPosition, getSnapPosition } from './places';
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

/** Where the carousel stands on its track, and what moves it. */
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
  const [position] = useState(() => new Animated.Value(initialIndex));
  /** `to` is the place where it rests or is heading, `from` the one where it set out. */
  const [{ from, to, isMoving }, setWay] = useState({
    from: initialIndex,
    to: initialIndex,
    isMoving: false,
  });
  const held = useRef({ at: initialIndex, now: initialIndex });

  const isOnTrack = (place: number) => loop || (place >= 0 && place < count);

  function moveTo(place: number, lasts = duration) {
    if (!isOnTrack(place)) return;
    setWay({ from: to, to: place, isMoving: true });
    Animated.timing(position, {
      toValue: place,
      duration: lasts,
      easing: Easing.out(Easing.cubic),
      ...nativeDriver,
    }).start(({ finished }) => {
      if (finished) setWay({ from: place, to: place, isMoving: false });
    });
  }

  const settled = useRef(initialIndex);
  const settle = useEffectEvent(() => {
    if (isMoving || settled.current === to) return;
    settled.current = to;
    onSettle?.(toSlideIndex(to, count));
  });
  useEffect(() => settle(), [isMoving, to]);

  const report = useEffectEvent((value: number) => {
    held.current.now = value;
    onProgress?.(loop ? toSlideIndex(value, count) : value);
  });
  useEffect(() => {
    const id = position.addListener(({ value }) => report(value));
    return () => position.removeListener(id);
  }, [position]);

  const playOn = useEffectEvent(() => moveTo(to + (reverse ? -1 : 1)));
  const plays = Boolean(autoplayInterval) && count > 1 && !isMoving;
  useEffect(() => {
    if (!plays) return;
    const timer = setTimeout(playOn, autoplayInterval);
    return () => clearTimeout(timer);
  }, [plays, autoplayInterval, to]);

  return {
    position,
    /** The slide that shows, or that it is heading for. */
    index: toSlideIndex(to, count),
    places: getRenderedPositions({ from, to, count, loop, isMoving }),

    moveBy: (step: number) => moveTo(to + step),
    moveToIndex(index: number) {
      const place = loop ? getNearestPosition(index, to, count) : index;
      moveTo(place, Math.abs(place - to) > 1 ? 0 : duration);
    },

    /** A finger takes it, also while it moves. */
    hold() {
      position.stopAnimation();
      held.current.at = held.current.now;
      setWay({ from: to, to, isMoving: true });
    },
    drag(slides: number) {
      const place = held.current.at + slides;
      position.setValue(loop ? place : slowedAtEnds(place, count));
    },
    release(slidesPerMillisecond: number) {
      const place = getSnapPosition(to, held.current.now, slidesPerMillisecond);
      moveTo(isOnTrack(place) ? place : to, duration / 2);
    },
  };
}

/** Pulled beyond its ends, it moves a third as far as the finger. */
function slowedAtEnds(place: number, count: number) {
  const end = Math.min(Math.max(place, 0), count - 1);
  return end + (place - end) / 3;
}
