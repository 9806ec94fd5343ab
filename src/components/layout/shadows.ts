import type { ViewStyle } from 'react-native';

export const applyShadow = (opacity = 0.15) => applyShadowV2(opacity, '#000000');

export const applyShadowV2 = (opacity = 0.15, color = '#00000029'): ViewStyle => ({
  shadowColor: color,
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: opacity,
  shadowRadius: 2,
  elevation: 4,
});
