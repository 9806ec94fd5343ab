import { type StyleProp, View, type ViewStyle } from 'react-native';

import { AnimatedView } from '#/platform/motion';
import { Path, Svg } from '#/platform/svg';

import { palette } from '../theme/palette';

export interface LoaderAnimationProps {
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function LoaderAnimation({
  width = 40,
  height = width,
  color = palette.red_2,
  style,
}: LoaderAnimationProps) {
  return (
    <View accessibilityRole="progressbar" style={[{ width, height, overflow: 'hidden' }, style]}>
      <AnimatedView
        ignoresReducedMotion
        from={{ rotate: 0 }}
        to={{ rotate: 360 }}
        duration={850}
        repeat="forwards"
      >
        <Svg width={width} height={height} viewBox="0 0 40 40" fill="none">
          <Path d={ring} stroke={color} strokeWidth={4} opacity={0.2} />
          <Path d={arc} stroke={color} strokeWidth={4} strokeLinecap="round" />
        </Svg>
      </AnimatedView>
    </View>
  );
}

const ring = 'M20 4a16 16 0 1 1 0 32 16 16 0 0 1 0-32z';
const arc = 'M20 4a16 16 0 0 1 16 16';
