import type { Point } from '../position/types';

export interface MapProps {
  /** The map goes there whenever it changes. */
  centre: Point;
  /** Called with its new centre whenever the map has come to rest. */
  onRest: (centre: Point) => void;
  language: string;
  /** Where browsers, which bring no map of their own, load the land and its places from. */
  ground: string;
}
