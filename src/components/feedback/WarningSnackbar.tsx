import { type StyleProp, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { useAccessibilityAnnouncement } from './useAccessibilityAnnouncement';

interface WarningSnackbarProps {
  message?: string;
  extraStyle?: StyleProp<ViewStyle>;
}

export function WarningSnackbar({ message, extraStyle }: WarningSnackbarProps) {
  useAccessibilityAnnouncement(message, { announceOnMount: true });
  return (
    <View style={[bar, extraStyle]}>
      <VelmoraText variant="T13" center style={{ flexShrink: 1 }}>
        {message}
      </VelmoraText>
    </View>
  );
}

const bar: ViewStyle = {
  flexDirection: 'row',
  justifyContent: 'center',
  paddingVertical: 7,
  paddingHorizontal: 16,
  borderWidth: 1,
  borderColor: palette.yellow_2,
  backgroundColor: palette.yellow_1,
};
