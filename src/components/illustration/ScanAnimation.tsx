import { View } from 'react-native';

import { AnimatedView } from '#/platform/motion';
import { Path, Svg } from '#/platform/svg';

import { palette } from '../theme/palette';

export const ScanAnimation = ({ size = 24 }: { size?: number }) => (
  <View style={{ width: size, height: size }}>
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Path d={corners} stroke={palette.black} strokeWidth={1.8} strokeLinecap="round" />
    </Svg>
    <AnimatedView
      from={{ translateY: size * 0.25 }}
      to={{ translateY: size * 0.7 }}
      duration={900}
      repeat="thereAndBack"
      style={{ position: 'absolute', start: size * 0.2, end: size * 0.2 }}
    >
      <View style={{ height: 1.5, backgroundColor: palette.red_2 }} />
    </AnimatedView>
  </View>
);

const corners = 'M3.5 8V3.5H8M16 3.5h4.5V8M20.5 16v4.5H16M8 20.5H3.5V16';
