import { type StyleProp, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';

interface WarningSnackbarProps {
  message?: string;
  extraStyle?: StyleProp<ViewStyle>;
}

export const WarningSnackbar = ({ message, extraStyle }: WarningSnackbarProps) => (
  <View accessibilityRole="alert" style={[bar, extraStyle]}>
    <VelmoraText variant="T13" center style={{ flexShrink: 1 }}>
      {message}
    </VelmoraText>
  </View>
);

const bar: ViewStyle = {
  flexDirection: 'row',
  justifyContent: 'center',
  paddingVertical: 7,
  paddingHorizontal: 16,
  borderWidth: 1,
  borderColor: palette.yellow_2,
  backgroundColor: palette.yellow_1,
};
