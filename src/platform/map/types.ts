import type { Point } from '#/platform/position';

export interface MapProps {
  /** The map goes there whenever it changes. */
  centre: Point;
  /** Called with its new centre whenever the map has come to rest. */
  onRegionChangeComplete?: (centre: Point) => void;
  /** Only shows a place and what lies around it: it takes no touches. */
  isStatic?: boolean;
  /** Quiet greys in place of the map's own colours. */
  isGrayscale?: boolean;
  /** How much of the world is seen from top to bottom, in degrees. */
  span?: number;
  language: string;
}
