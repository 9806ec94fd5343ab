import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from './driver';

/**
 * Animates mounting and unmounting. Render the component while `present`; `progress` runs from 0 (hidden) to
 * 1 (visible), and can also be set during a gesture. Remounting the animated view stops the animation: call
 * `resume` afterwards, or pass `isCovered` if phones remove the view while another screen covers it.
 */
export function usePresence(
  visible: boolean,
  duration: number,
  onExit?: () => void,
  isCovered = false,
) {
  const [present, setPresent] = useState(visible);
  const [progress] = useState(() => new Animated.Value(0));
  const [runCount, setRunCount] = useState(1);
  if (visible && !present) setPresent(true);

  const handleExit = useEffectEvent(() => {
    setPresent(false);
    onExit?.();
  });

  useEffect(() => {
    if (!present) return;
    if (isCovered) {
      const timer = visible ? undefined : setTimeout(() => handleExit());
      return () => clearTimeout(timer);
    }
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration,
      ...nativeDriver,
    });
    animation.start(({ finished }) => finished && !visible && handleExit());
    return () => animation.stop();
  }, [present, visible, progress, duration, runCount, isCovered]);

  return { present, progress, resume: () => setRunCount((count) => count + 1) };
}
