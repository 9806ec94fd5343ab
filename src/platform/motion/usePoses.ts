import type { AnimatedViewProps, Pose } from './types';
import { useReducedMotion } from './motionPreferences';

/** Start and end of an animation. With reduced motion, it only fades. */
export function usePoses({
  from,
  to = getDefaultPose(from),
  ignoresReducedMotion,
}: AnimatedViewProps): [Pose, Pose] {
  const isReduced = useReducedMotion() && !ignoresReducedMotion;
  return [isReduced ? { ...to, opacity: from.opacity } : from, to];
}

const getDefaultPose = (from: Pose): Pose =>
  Object.fromEntries(
    Object.keys(from).map((key) => [key, key === 'opacity' || key === 'scale' ? 1 : 0]),
  );
