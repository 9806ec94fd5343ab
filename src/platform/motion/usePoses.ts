import type { AnimatedViewProps, Pose } from './types';
import { useReducedMotion } from './motionPreferences';

/** Where something sets out and where it comes to rest. Who wants less motion sees it fade alone. */
export function usePoses({
  from,
  to = restOf(from),
  ignoresReducedMotion,
}: AnimatedViewProps): [Pose, Pose] {
  const isCalm = useReducedMotion() && !ignoresReducedMotion;
  return [isCalm ? { ...to, opacity: from.opacity } : from, to];
}

const restOf = (from: Pose): Pose =>
  Object.fromEntries(
    Object.keys(from).map((key) => [key, key === 'opacity' || key === 'scale' ? 1 : 0]),
  );
