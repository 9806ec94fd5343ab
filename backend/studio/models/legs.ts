import { wood } from '../materials';
import { corners, rod } from '../shapes';

/**
 * Four tapered legs that splay outwards. `x` and `z` are the distances from the centre at the top.
 */
export const legs = (
  x: number,
  z: number,
  height: number,
  { timber = 'oak', thick = 0.022, splay = 0.02 } = {},
) =>
  corners((right, forward) =>
    rod(
      [right * (x + splay), 0, forward * (z + splay)],
      [right * x, height, forward * z],
      thick * 0.6,
      wood(timber),
      { end: thick },
    ),
  );
