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
  /** Where it comes to rest; by default as it is drawn. */
  to?: Pose;
  /** Milliseconds from the one to the other. */
  duration: number;
  delay?: number;
  /** Again and again: always forwards, or there and back. */
  repeat?: 'forwards' | 'thereAndBack';
  /** Tells that something is going on, also to those who have asked for less motion. */
  ignoresReducedMotion?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
