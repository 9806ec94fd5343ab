import type { Point } from '#/platform/position';

export interface MapProps {
  /** Changing it moves the map. */
  centre: Point;
  /** Called when the map stops moving. On phones also after an animation, which isn’t a gesture. */
  onRegionChangeComplete?: (centre: Point, isGesture?: boolean) => void;
  /** A small overview map that can’t be moved. */
  isStatic?: boolean;
  isGrayscale?: boolean;
  /** The visible height in degrees of latitude. */
  span?: number;
  language: string;
}
