import { wood } from '../materials';
import { corners, rod } from '../shapes';

/**
 * Four legs, thinner at the foot and standing a little outwards; `x` and `z` tell where they meet
 * the body.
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
