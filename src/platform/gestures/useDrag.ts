import { useRef } from 'react';

import { type TouchState, useTouchGesture } from './useTouchGesture';

interface DragProps {
  /** `x` leaves a finger that moves up or down to others, `y` one that moves sideways. */
  axis: 'x' | 'y';
  /** How far a finger moves before it is taken from what lies in the view. */
  threshold?: number;
  /** Whether a finger that has moved so far is taken. */
  shouldStart?: (distance: number) => boolean;
  onStart?: () => void;
  /** How far the finger has moved since it touched. */
  onMove: (distance: number) => void;
  /** With its speed in points for each millisecond. */
  onEnd: (distance: number, speed: number) => void;
}

/** Follows one finger in one direction, and leaves taps to what lies under it. */
export function useDrag({ axis, threshold = 10, shouldStart, onStart, onMove, onEnd }: DragProps) {
  const takenAt = useRef(0);
  const moved = (now: TouchState, start: TouchState) => now[axis] - start[axis];
  const aside = (now: TouchState, start: TouchState) =>
    axis === 'x' ? now.y - start.y : now.x - start.x;

  return useTouchGesture({
    shouldStartOnMove(now, start) {
      const distance = moved(now, start);
      const isMeant = Math.abs(distance) > Math.max(threshold, Math.abs(aside(now, start)));
      return now.count === 1 && isMeant && (shouldStart?.(distance) ?? true);
    },
    onGrant(now, start) {
      takenAt.current = now.time;
      onStart?.();
      // A busy phone tells of a whole flick at once.
      onMove(moved(now, start));
    },
    onMove: (now, start) => onMove(moved(now, start)),
    onEnd(now, start) {
      const distance = moved(now, start);
      onEnd(distance, distance / Math.max(1, now.time - takenAt.current));
    },
  });
}
