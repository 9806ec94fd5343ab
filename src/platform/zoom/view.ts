import type { TouchState } from '#/platform/gestures';

/** What is seen of a picture: how large it is drawn, and how far off the middle of its frame. */
export interface ZoomedView {
  scale: number;
  x: number;
  y: number;
}

/** Where the fingers are, from the middle of the frame, and how far apart. */
export type PinchState = Pick<TouchState, 'x' | 'y' | 'spread'>;

interface Frame {
  width: number;
  height: number;
}

export const initialView: ZoomedView = { scale: 1, x: 0, y: 0 };
const largest = 4;

/** The view once the fingers have moved: what was under them still is. */
export function applyGesture(view: ZoomedView, from: PinchState, to: PinchState): ZoomedView {
  const wanted = view.scale * (from.spread ? to.spread / from.spread : 1);
  const scale = Math.min(Math.max(wanted, 0.8), largest);
  return {
    scale,
    x: to.x - ((from.x - view.x) * scale) / view.scale,
    y: to.y - ((from.y - view.y) * scale) / view.scale,
  };
}

/** Where the view comes to rest: never smaller than the frame, and never beside it. */
export function clampView({ scale, x, y }: ZoomedView, { width, height }: Frame): ZoomedView {
  if (scale <= 1) return initialView;
  const within = (value: number, length: number) => {
    const most = ((scale - 1) * length) / 2;
    return Math.min(Math.max(value, -most), most);
  };
  return { scale, x: within(x, width), y: within(y, height) };
}

/** Two taps show a place from near, and two more the whole picture again. */
export const toggleZoom = (view: ZoomedView, { x, y }: PinchState): ZoomedView =>
  view.scale > 1 ? initialView : { scale: 2.5, x: x * -1.5, y: y * -1.5 };
