import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from './driver';

/**
 * Lets something come in and go out with a motion. It is drawn while `present`; `shown` runs from 0
 * (away) to 1 (there) and may be held by a finger between. `onGone` tells that it has left. A motion
 * ends with the view that it moves: what is then drawn elsewhere calls `goOn`.
 */
export function usePresence(visible: boolean, duration: number, onGone?: () => void) {
  const [present, setPresent] = useState(visible);
  const [progress] = useState(() => new Animated.Value(0));
  const [motions, setMotions] = useState(1);
  if (visible && !present) setPresent(true);

  const leave = useEffectEvent(() => {
    setPresent(false);
    onGone?.();
  });

  useEffect(() => {
    if (!present) return;
    const motion = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration,
      ...nativeDriver,
    });
    motion.start(({ finished }) => finished && !visible && leave());
    return () => motion.stop();
  }, [present, visible, progress, duration, motions]);

  return { present, progress, resume: () => setMotions((count) => count + 1) };
}
