import { LinearGradient } from 'expo-linear-gradient';

import type { GradientProps } from './types';

export type { GradientProps } from './types';

export function Gradient({ angle = 180, ...rest }: GradientProps) {
  const radians = (angle * Math.PI) / 180;
  const offset = { x: Math.sin(radians) / 2, y: -Math.cos(radians) / 2 };
  return (
    <LinearGradient
      {...rest}
      start={{ x: 0.5 - offset.x, y: 0.5 - offset.y }}
      end={{ x: 0.5 + offset.x, y: 0.5 + offset.y }}
    />
  );
}
