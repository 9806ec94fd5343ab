import type { Fingers } from '#/platform/fingers';

/** What is seen of a picture: how large it is drawn, and how far off the middle of its frame. */
export interface ZoomedView {
  scale: number;
  x: number;
  y: number;
}

/** Where the fingers are, from the middle of the frame, and how far apart. */
export type Grip = Pick<Fingers, 'x' | 'y' | 'spread'>;

interface Frame {
  width: number;
  height: number;
}

export const wholePicture: ZoomedView = { scale: 1, x: 0, y: 0 };
const largest = 4;

/** The view once the fingers have moved: what was under them still is. */
export function follow(view: ZoomedView, from: Grip, to: Grip): ZoomedView {
  const wanted = view.scale * (from.spread ? to.spread / from.spread : 1);
  const scale = Math.min(Math.max(wanted, 0.8), largest);
  return {
    scale,
    x: to.x - ((from.x - view.x) * scale) / view.scale,
    y: to.y - ((from.y - view.y) * scale) / view.scale,
  };
}

/** Where the view comes to rest: never smaller than the frame, and never beside it. */
export function rest({ scale, x, y }: ZoomedView, { width, height }: Frame): ZoomedView {
  if (scale <= 1) return wholePicture;
  const within = (value: number, length: number) => {
    const most = ((scale - 1) * length) / 2;
    return Math.min(Math.max(value, -most), most);
  };
  return { scale, x: within(x, width), y: within(y, height) };
}

/** Two taps show a place from near, and two more the whole picture again. */
export const afterTwoTaps = (view: ZoomedView, { x, y }: Grip): ZoomedView =>
  view.scale > 1 ? wholePicture : { scale: 2.5, x: x * -1.5, y: y * -1.5 };
