import { useRef } from 'react';

import { type TouchState, useTouchGesture } from './useTouchGesture';

interface DragProps {
  /** Movement along the other axis is ignored, so that the page can scroll. */
  axis: 'x' | 'y';
  /** Minimum distance in points before the view takes over the touch from its children. */
  threshold?: number;
  shouldStart?: (distance: number) => boolean;
  onStart?: () => void;
  /** `distance` is measured from the start of the touch. */
  onMove: (distance: number) => void;
  /** `speed` is in points per millisecond. */
  onEnd: (distance: number, speed: number) => void;
}

/** Handles drags of one finger along one axis. Taps still reach the children. */
export function useDrag({ axis, threshold = 10, shouldStart, onStart, onMove, onEnd }: DragProps) {
  const startTime = useRef(0);
  const getDistance = (current: TouchState, start: TouchState) => current[axis] - start[axis];
  const getCrossDistance = (current: TouchState, start: TouchState) =>
    axis === 'x' ? current.y - start.y : current.x - start.x;

  return useTouchGesture({
    shouldStartOnMove(current, start) {
      const distance = getDistance(current, start);
      const exceedsThreshold =
        Math.abs(distance) > Math.max(threshold, Math.abs(getCrossDistance(current, start)));
      return current.count === 1 && exceedsThreshold && (shouldStart?.(distance) ?? true);
    },
    onGrant(current) {
      startTime.current = current.time;
      onStart?.();
    },
    onMove: (current, start) => onMove(getDistance(current, start)),
    onEnd(current, start) {
      const distance = getDistance(current, start);
      onEnd(distance, distance / Math.max(1, current.time - startTime.current));
    },
    // On Android, a scroll view may take over right after the start, when the speed can’t be measured yet.
    onTerminate: (current, start) => onEnd(getDistance(current, start), 0),
  });
}
