import type { Point } from './types';

/** How long a position can be reused, in milliseconds. */
export const MAX_AGE = 10_000;

/** Returns undefined without permission. */
type Find = () => Promise<Point | undefined>;

/** Shares a pending request between callers, and caches its result for `MAX_AGE`. */
export function dedupeRequests(find: Find): Find {
  let request: ReturnType<Find> | undefined;
  let expiresAt = 0;

  return () => {
    if (request && Date.now() < expiresAt) return request;
    expiresAt = Infinity;
    request = find();
    request.then(
      (point) => (expiresAt = point ? Date.now() + MAX_AGE : 0),
      () => (expiresAt = 0),
    );
    return request;
  };
}
