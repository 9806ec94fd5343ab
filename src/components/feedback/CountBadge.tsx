import { type StyleProp, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';

interface CountBadgeProps {
  /** Hidden if there is none. */
  count: number | null | undefined;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export const CountBadge = ({ count, size = 16, style }: CountBadgeProps) =>
  count && count > 0 ? (
    <View style={[circle, { minWidth: size, height: size, borderRadius: size / 2 }, style]}>
      <VelmoraText color={palette.white} style={{ fontSize: size * 0.66, lineHeight: size }}>
        {count}
      </VelmoraText>
    </View>
  ) : null;

const circle: ViewStyle = {
  position: 'absolute',
  alignItems: 'center',
  paddingHorizontal: 3,
  backgroundColor: palette.red_2,
};
