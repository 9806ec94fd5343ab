import { useRef } from 'react';

import { type Fingers, useFingers } from './useFingers';

interface DragProps {
  /** `x` leaves a finger that moves up or down to others, `y` one that moves sideways. */
  along: 'x' | 'y';
  /** How far a finger moves before it is taken from what lies in the view. */
  after?: number;
  /** Whether a finger that has moved so far is taken. */
  takes?: (distance: number) => boolean;
  onStart?: () => void;
  /** How far the finger has moved since it touched. */
  onMove: (distance: number) => void;
  /** With its speed in points for each millisecond. */
  onEnd: (distance: number, speed: number) => void;
}

/** Follows one finger in one direction, and leaves taps to what lies under it. */
export function useDrag({ along, after = 10, takes, onStart, onMove, onEnd }: DragProps) {
  const takenAt = useRef(0);
  const moved = (now: Fingers, start: Fingers) => now[along] - start[along];
  const aside = (now: Fingers, start: Fingers) =>
    along === 'x' ? now.y - start.y : now.x - start.x;

  return useFingers({
    takesMove(now, start) {
      const distance = moved(now, start);
      const isMeant = Math.abs(distance) > Math.max(after, Math.abs(aside(now, start)));
      return now.count === 1 && isMeant && (takes?.(distance) ?? true);
    },
    onTake(now, start) {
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
