import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Pose {
  opacity?: number;
  translateX?: number;
  translateY?: number;
  scale?: number;
  /** In degrees. */
  rotate?: number;
}

export interface AnimatedViewProps {
  from: Pose;
  /** Defaults to the view’s normal appearance. */
  to?: Pose;
  /** In milliseconds. */
  duration: number;
  delay?: number;
  /** Repeats endlessly, restarting or reversing each time. */
  repeat?: 'forwards' | 'thereAndBack';
  /** For essential animations, such as loading indicators. */
  ignoresReducedMotion?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
