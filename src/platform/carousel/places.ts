interface Way {
  from: number;
  to: number;
  count: number;
  loop: boolean;
  isMoving: boolean;
}

/** The slide that stands at a place; on a loop every slide stands at many. */
export const toSlideIndex = (place: number, count: number) => ((place % count) + count) % count;

/** The places to draw: those on the way, and the neighbours that a finger may pull in. */
export function getRenderedPositions({ from, to, count, loop, isMoving }: Way) {
  const [start, end] = [Math.min(from, to) - 1, Math.max(from, to) + 1];
  return Array.from({ length: end - start + 1 }, (_, step) => start + step)
    .filter(
      (place) => count > 0 && (loop ? count > 1 || place === to : place >= 0 && place < count),
    )
    .map((place) => ({
      place,
      index: toSlideIndex(place, count),
      isShown: isMoving || place === to,
    }));
}

/** Where the slide stands that is closest to a place of a loop. */
export function getNearestPosition(index: number, place: number, count: number) {
  const ahead = toSlideIndex(index - place, count);
  return place + (ahead > count / 2 ? ahead - count : ahead);
}

/** A flick leads on in its direction, a slow drag to the nearest slide; neither skips one. */
export function getSnapPosition(last: number, now: number, speed: number) {
  const isFlick = Math.abs(speed) > 0.001;
  const round = isFlick ? (speed > 0 ? Math.ceil : Math.floor) : Math.round;
  return Math.min(Math.max(round(now), last - 1), last + 1);
}
