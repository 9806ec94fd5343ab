import type { Point } from './types';

/** How old a position may be. */
export const MAX_AGE = 10_000;

/** Nothing without the shopper's permission. */
type Find = () => Promise<Point | undefined>;

/** One question at a time, shared by all who wait for it; what it finds serves until it is too old. */
export function dedupeRequests(find: Find): Find {
  let answer: ReturnType<Find> | undefined;
  let goodUntil = 0;

  return () => {
    if (answer && Date.now() < goodUntil) return answer;
    goodUntil = Infinity;
    answer = find();
    answer.then(
      (point) => (goodUntil = point ? Date.now() + MAX_AGE : 0),
      () => (goodUntil = 0),
    );
    return answer;
  };
}
