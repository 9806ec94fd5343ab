import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { nativeDriver } from '#/platform/motion';

import { drawnPlaces, indexAt, nearestPlace, restingPlace } from './places';
import type { CarouselProps } from './types';

type TrackProps = Pick<
  CarouselProps<unknown>,
  'items' | 'startAt' | 'loop' | 'playEvery' | 'backwards' | 'duration' | 'onSettle' | 'onProgress'
>;

/** Where the carousel stands on its track, and what moves it. */
export function useTrack({
  items: { length: count },
  startAt = 0,
  loop = false,
  playEvery,
  backwards = false,
  duration = 500,
  onSettle,
  onProgress,
}: TrackProps) {
  const [position] = useState(() => new Animated.Value(startAt));
  /** `to` is the place where it rests or is heading, `from` the one where it set out. */
  const [{ from, to, isMoving }, setWay] = useState({
    from: startAt,
    to: startAt,
    isMoving: false,
  });
  const held = useRef({ at: startAt, now: startAt });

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

  const settled = useRef(startAt);
  const settle = useEffectEvent(() => {
    if (isMoving || settled.current === to) return;
    settled.current = to;
    onSettle?.(indexAt(to, count));
  });
  useEffect(() => settle(), [isMoving, to]);

  const report = useEffectEvent((value: number) => {
    held.current.now = value;
    onProgress?.(loop ? indexAt(value, count) : value);
  });
  useEffect(() => {
    const id = position.addListener(({ value }) => report(value));
    return () => position.removeListener(id);
  }, [position]);

  const playOn = useEffectEvent(() => moveTo(to + (backwards ? -1 : 1)));
  const plays = Boolean(playEvery) && count > 1 && !isMoving;
  useEffect(() => {
    if (!plays) return;
    const timer = setTimeout(playOn, playEvery);
    return () => clearTimeout(timer);
  }, [plays, playEvery, to]);

  return {
    position,
    /** The slide that shows, or that it is heading for. */
    index: indexAt(to, count),
    places: drawnPlaces({ from, to, count, loop, isMoving }),

    moveBy: (step: number) => moveTo(to + step),
    moveToIndex(index: number) {
      const place = loop ? nearestPlace(index, to, count) : index;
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
      const place = restingPlace(to, held.current.now, slidesPerMillisecond);
      moveTo(isOnTrack(place) ? place : to, duration / 2);
    },
  };
}

/** Pulled beyond its ends, it moves a third as far as the finger. */
function slowedAtEnds(place: number, count: number) {
  const end = Math.min(Math.max(place, 0), count - 1);
  return end + (place - end) / 3;
}
