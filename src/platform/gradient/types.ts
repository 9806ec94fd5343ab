import type { ViewProps } from 'react-native';

export interface GradientProps extends ViewProps {
  colors: readonly [string, string, ...string[]];
  /** Where each colour stands, from 0 to 1; evenly spread when absent. */
  locations?: readonly [number, number, ...number[]];
  /** Clockwise from "upwards", in degrees: 90 runs from left to right, 180 downwards. */
  angle?: number;
}
