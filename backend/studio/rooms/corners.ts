/*
 * Lists close-up views by name, each pointing to a room and giving a camera position and a point
 * to look at. The views share one lens instead of carrying their own, and the type import leaves
 * nothing behind at run time.
 */
import type { CameraView } from '.';

/**
 * `room` is a key of `rooms`, but typed as a plain string, so a misspelt one isn't caught by the
 * compiler. The points are coordinates in that room: `bedside` looks at [1.45, 0.8, -1.3], close
 * to the nightstand placed at x 1.35 and z -1.32. Moving furniture there means adjusting its
 * close-ups here.
 */
type Corner = [room: string, from: CameraView['from'], to: CameraView['to']];

/** Close-ups of rooms, in portrait format for phones. */
export const corners: Record<string, Corner> = {
  'reading-chair': ['living-sand', [0.9, 1.35, 3.2], [-1.55, 0.85, -0.5]],
  'brass-lamp': ['living-sand', [0.9, 1.3, 2.2], [1.45, 0.95, -1.2]],
  'low-table': ['living-sand', [0.9, 1.75, 2.6], [0.3, 0.35, 0.1]],
  'two-prints': ['living-sand', [0.5, 1.35, 2.1], [0.35, 1.1, -1.4]],

  'lamp-light': ['living-teal', [0.9, 1.2, 1.9], [1.6, 0.8, -1]],
  'marble-table': ['living-teal', [-0.4, 1.7, 2.5], [0.2, 0.4, 0.1]],
  'round-mirror': ['living-teal', [-0.2, 1.35, 2.3], [0.2, 1.1, -1.4]],
  'velvet-stool': ['living-teal', [0.8, 1.3, 2.9], [1.6, 0.65, -0.3]],

  bedside: ['bedroom-oatmeal', [0.8, 1.3, 1.6], [1.45, 0.8, -1.3]],
  'made-bed': ['bedroom-oatmeal', [0.1, 1.8, 3.0], [0.1, 0.85, -1.2]],

  'rust-chair': ['bedroom-navy', [0.7, 1.35, 3.0], [2.3, 0.8, -0.4]],
  'night-light': ['bedroom-navy', [-0.4, 1.25, 1.5], [-1.15, 0.85, -1.3]],

  pendants: ['dining-oak', [0.5, 1.25, 3.1], [0.1, 1.4, -0.1]],
  sideboard: ['dining-oak', [1.2, 1.3, 2.2], [1.35, 0.85, -1.4]],
  'dining-chair': ['dining-oak', [-1.4, 1.35, 2.9], [-0.1, 0.7, 0]],

  'desk-lamp': ['office-white', [-0.9, 1.35, 1.7], [-0.45, 1.02, -1.3]],
  'teal-chair': ['office-white', [0.5, 1.35, 3.0], [1.85, 0.85, -0.5]],
  'window-fern': ['office-white', [-0.3, 1.3, 2.0], [-1.4, 0.75, -1]],

  'sage-drawers': ['kids', [1.2, 1.25, 2.4], [1.75, 0.85, -1.2]],
  'cushion-fort': ['kids', [1.1, 1.5, 2.6], [0.6, 0.4, 0.1]],

  'sea-view': ['outdoor', [1.0, 1.4, 3.2], [-0.5, 0.75, -1]],
  cactus: ['outdoor', [0.9, 1.3, 1.6], [1.6, 0.7, -1.5]],

  'fresh-towels': ['bath', [0.9, 1.4, 1.2], [0.65, 1, -1.5]],
  'sage-vase': ['bath', [0.1, 1.35, 1.2], [-0.45, 1.05, -1.5]],

  'black-pots': ['kitchen', [0, 1.45, 0.9], [-0.5, 1.05, -1.4]],
  'breakfast-bar': ['kitchen', [0.5, 1.4, 2.6], [0.95, 0.8, -0.8]],
  'white-plates': ['kitchen', [0.3, 1.45, 0.4], [0.52, 1.02, -1.3]],
};

/** Vertical field of view in degrees. */
export const lens = 40;
