import type { StyleProp, ViewStyle } from 'react-native';

import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';
import { Touchable, type TouchableProps } from '../touch/Touchable';

interface TextLinkProps extends Pick<VelmoraTextProps, 'variant' | 'color' | 'bold'> {
  label: string;
  onPress: () => void;
  /** What those who hear the screen are told, where the label alone says too little. */
  accessibilityLabel?: string;
  /** How far around it a finger counts. */
  hitSlop?: TouchableProps['hitSlop'];
  style?: StyleProp<ViewStyle>;
}

/** An underlined text that can be pressed. */
export const TextLink = ({
  label,
  onPress,
  accessibilityLabel = label,
  hitSlop = 14,
  style,
  variant = 'T12',
  ...look
}: TextLinkProps) => (
  <Touchable label={accessibilityLabel} onPress={onPress} hitSlop={hitSlop} style={style}>
    <VelmoraText variant={variant} underline {...look}>
      {label}
    </VelmoraText>
  </Touchable>
);
