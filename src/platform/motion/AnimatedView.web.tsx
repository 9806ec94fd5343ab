import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

import { getDomElement } from '#/platform/element';

import type { AnimatedViewProps, Pose } from './types';
import { usePoses } from './usePoses';

/** Starts its animation on mount. Web animations stay smooth while JavaScript is busy. */
export function AnimatedView(props: AnimatedViewProps) {
  const { duration, delay = 0, repeat, style, children } = props;
  const view = useRef<ViewInstance>(null);
  const keyframes = JSON.stringify(usePoses(props).map(toKeyframe));

  useLayoutEffect(() => {
    const animation = getDomElement(view).animate(JSON.parse(keyframes) as Keyframe[], {
      duration,
      delay,
      fill: 'both',
      easing: repeat === 'forwards' ? 'linear' : 'ease-in-out',
      iterations: repeat ? Infinity : 1,
      direction: repeat === 'thereAndBack' ? 'alternate' : 'normal',
    });
    return () => animation.cancel();
  }, [keyframes, duration, delay, repeat]);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

const toKeyframe = ({
  opacity = 1,
  translateX = 0,
  translateY = 0,
  scale = 1,
  rotate = 0,
}: Pose) => ({
  opacity,
  transform: `translate(${translateX}px, ${translateY}px) scale(${scale}) rotate(${rotate}deg)`,
});
