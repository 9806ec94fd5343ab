import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewStyle } from 'react-native';

import { nativeDriver } from './driver';
import type { AnimatedViewProps, Pose } from './types';
import { usePoses } from './usePoses';

/** Starts its animation on mount. */
export function AnimatedView(props: AnimatedViewProps) {
  const { duration, delay = 0, repeat, style, children } = props;
  const [from, to] = usePoses(props);
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const animateTo = (toValue: number) =>
      Animated.timing(progress, {
        toValue,
        duration,
        easing: repeat === 'forwards' ? Easing.linear : Easing.inOut(Easing.ease),
        ...nativeDriver,
      });
    const animation =
      repeat === 'thereAndBack' ? Animated.sequence([animateTo(1), animateTo(0)]) : animateTo(1);
    const sequence = Animated.sequence([
      Animated.delay(delay),
      repeat ? Animated.loop(animation) : animation,
    ]);
    sequence.start();
    return () => sequence.stop();
  }, [progress, duration, delay, repeat]);

  const interpolate = (key: string) => {
    const [start = 0, end = 0] = [from[key as keyof Pose], to[key as keyof Pose]];
    const outputRange = key === 'rotate' ? [`${start}deg`, `${end}deg`] : [start, end];
    return progress.interpolate({ inputRange: [0, 1], outputRange } as InterpolationConfig);
  };
  const { opacity, ...transforms } = from;
  const animatedStyle = {
    opacity: opacity === undefined ? 1 : interpolate('opacity'),
    transform: Object.keys(transforms).map((key) => ({ [key]: interpolate(key) })),
  };
  return (
    <Animated.View style={[style, animatedStyle as unknown as ViewStyle]}>{children}</Animated.View>
  );
}

type InterpolationConfig = Parameters<Animated.Value['interpolate']>[0];
