interface TrackState {
  from: number;
  to: number;
  count: number;
  loop: boolean;
  isMoving: boolean;
}

export const toSlideIndex = (position: number, count: number) =>
  ((position % count) + count) % count;

/** The positions passed by the current animation, and the neighbours that a swipe may reveal. */
export function getRenderedPositions({ from, to, count, loop, isMoving }: TrackState) {
  const [start, end] = [Math.min(from, to) - 1, Math.max(from, to) + 1];
  return Array.from({ length: end - start + 1 }, (_, step) => start + step)
    .filter(
      (position) =>
        count > 0 && (loop ? count > 1 || position === to : position >= 0 && position < count),
    )
    .map((position) => ({
      position,
      index: toSlideIndex(position, count),
      isShown: isMoving || position === to,
    }));
}

/** In a loop, each slide has several positions. Returns the one closest to `position`. */
export function getNearestPosition(index: number, position: number, count: number) {
  const stepsForward = toSlideIndex(index - position, count);
  return position + (stepsForward > count / 2 ? stepsForward - count : stepsForward);
}

/** A flick continues in its direction, a slow drag ends at the nearest slide. Neither skips a slide. */
export function getSnapPosition(last: number, current: number, speed: number) {
  const isFlick = Math.abs(speed) > 0.001;
  const round = isFlick ? (speed > 0 ? Math.ceil : Math.floor) : Math.round;
  return Math.min(Math.max(round(current), last - 1), last + 1);
}
