import type { ViewProps } from 'react-native';

export interface GradientProps extends ViewProps {
  colors: readonly [string, string, ...string[]];
  /** Position of each colour from 0 to 1. Evenly distributed by default. */
  locations?: readonly [number, number, ...number[]];
  /** In degrees, as in CSS: 90 runs from left to right, 180 from top to bottom. */
  angle?: number;
}
