import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { getDomElement } from '#/platform/element';

import type { AnimatedViewProps, Pose } from './types';
import { usePoses } from './usePoses';

/** Its content moves by itself, from the moment it is drawn, even while JavaScript is busy. */
export function AnimatedView(props: AnimatedViewProps) {
  const { duration, delay = 0, repeat, style, children } = props;
  const moved = useRef<View>(null);
  const frames = JSON.stringify(usePoses(props).map(asFrame));

  useLayoutEffect(() => {
    const motion = getDomElement(moved).animate(JSON.parse(frames) as Keyframe[], {
      duration,
      delay,
      fill: 'both',
      easing: repeat === 'forwards' ? 'linear' : 'ease-in-out',
      iterations: repeat ? Infinity : 1,
      direction: repeat === 'thereAndBack' ? 'alternate' : 'normal',
    });
    return () => motion.cancel();
  }, [frames, duration, delay, repeat]);

  return (
    <View ref={moved} style={style}>
      {children}
    </View>
  );
}

const asFrame = ({ opacity = 1, translateX = 0, translateY = 0, scale = 1, rotate = 0 }: Pose) => ({
  opacity,
  transform: `translate(${translateX}px, ${translateY}px) scale(${scale}) rotate(${rotate}deg)`,
});
