import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewStyle } from 'react-native';

import { nativeDriver } from './driver';
import type { AnimatedViewProps, Pose } from './types';
import { usePoses } from './usePoses';

/** Its content moves by itself, from the moment it is drawn. */
export function AnimatedView(props: AnimatedViewProps) {
  const { duration, delay = 0, repeat, style, children } = props;
  const [from, to] = usePoses(props);
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const run = (toValue: number) =>
      Animated.timing(progress, {
        toValue,
        duration,
        easing: repeat === 'forwards' ? Easing.linear : Easing.inOut(Easing.ease),
        ...nativeDriver,
      });
    const once = repeat === 'thereAndBack' ? Animated.sequence([run(1), run(0)]) : run(1);
    const motion = Animated.sequence([Animated.delay(delay), repeat ? Animated.loop(once) : once]);
    motion.start();
    return () => motion.stop();
  }, [progress, duration, delay, repeat]);

  const at = (key: string) => {
    const [start = 0, end = 0] = [from[key as keyof Pose], to[key as keyof Pose]];
    const outputRange = key === 'rotate' ? [`${start}deg`, `${end}deg`] : [start, end];
    return progress.interpolate({ inputRange: [0, 1], outputRange } as InterpolationConfig);
  };
  const { opacity, ...turns } = from;
  const moved = {
    opacity: opacity === undefined ? 1 : at('opacity'),
    transform: Object.keys(turns).map((key) => ({ [key]: at(key) })),
  };
  return <Animated.View style={[style, moved as unknown as ViewStyle]}>{children}</Animated.View>;
}

type InterpolationConfig = Parameters<Animated.Value['interpolate']>[0];
