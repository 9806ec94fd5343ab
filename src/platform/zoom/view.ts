import type { TouchState } from '#/platform/gestures';

/** Zoom scale, and offset from the frame’s centre. */
export interface ZoomedView {
  scale: number;
  x: number;
  y: number;
}

/** Finger position relative to the frame’s centre. */
export type PinchState = Pick<TouchState, 'x' | 'y' | 'spread'>;

interface Frame {
  width: number;
  height: number;
}

export const initialView: ZoomedView = { scale: 1, x: 0, y: 0 };
const MAX_SCALE = 4;

/** Moves and scales the view so that the content under the fingers stays there. */
export function applyGesture(view: ZoomedView, from: PinchState, to: PinchState): ZoomedView {
  const targetScale = view.scale * (from.spread ? to.spread / from.spread : 1);
  const scale = Math.min(Math.max(targetScale, 0.8), MAX_SCALE);
  return {
    scale,
    x: to.x - ((from.x - view.x) * scale) / view.scale,
    y: to.y - ((from.y - view.y) * scale) / view.scale,
  };
}

/** Limits the view so that the content always fills the frame. */
export function clampView({ scale, x, y }: ZoomedView, { width, height }: Frame): ZoomedView {
  if (scale <= 1) return initialView;
  const clampOffset = (value: number, length: number) => {
    const maxOffset = ((scale - 1) * length) / 2;
    return Math.min(Math.max(value, -maxOffset), maxOffset);
  };
  return { scale, x: clampOffset(x, width), y: clampOffset(y, height) };
}

/** Zooms in on a point, or back out. */
export const toggleZoom = (view: ZoomedView, { x, y }: PinchState): ZoomedView =>
  view.scale > 1 ? initialView : { scale: 2.5, x: x * -1.5, y: y * -1.5 };
