import { LinearGradient } from 'expo-linear-gradient';

import type { GradientProps } from './types';

export type { GradientProps } from './types';

export function Gradient({ angle = 180, ...rest }: GradientProps) {
  const turn = (angle * Math.PI) / 180;
  const reach = { x: Math.sin(turn) / 2, y: -Math.cos(turn) / 2 };
  return (
    <LinearGradient
      {...rest}
      start={{ x: 0.5 - reach.x, y: 0.5 - reach.y }}
      end={{ x: 0.5 + reach.x, y: 0.5 + reach.y }}
    />
  );
}
