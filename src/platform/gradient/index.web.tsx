import { View, type ViewStyle } from 'react-native';

import type { GradientProps } from './types';

export type { GradientProps } from './types';

export function Gradient({ colors, locations, angle = 180, style, ...rest }: GradientProps) {
  const stops = colors.map((color, index) =>
    locations ? `${color} ${(locations[index] ?? 1) * 100}%` : color,
  );
  const gradient = { backgroundImage: `linear-gradient(${angle}deg, ${stops.join(', ')})` };
  return <View {...rest} style={[gradient as ViewStyle, style]} />;
}
