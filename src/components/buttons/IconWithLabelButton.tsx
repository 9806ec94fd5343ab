import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { Touchable } from '../touch/Touchable';

interface IconWithLabelButtonProps {
  Icon: ReactNode;
  label: string;
  /** For screen readers, if the label needs more context. */
  accessibilityLabel?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const IconWithLabelButton = ({
  Icon,
  label,
  accessibilityLabel = label,
  onPress,
  style,
}: IconWithLabelButtonProps) => (
  <Touchable label={accessibilityLabel} onPress={onPress} style={[box, style]}>
    <View style={{ justifyContent: 'center', marginEnd: 3 }}>{Icon}</View>
    <VelmoraText variant="T11">{label}</VelmoraText>
  </Touchable>
);

const box: ViewStyle = { flexDirection: 'row', padding: 4, borderRadius: 4 };
