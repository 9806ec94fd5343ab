import type { StyleProp, ViewStyle } from 'react-native';

import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';
import { Touchable, type TouchableProps } from '../touch/Touchable';

interface TextLinkProps extends Pick<VelmoraTextProps, 'variant' | 'color' | 'bold' | 'italic'> {
  label: string;
  onPress: () => void;
  /** For screen readers, if the label needs more context. */
  accessibilityLabel?: string;
  hitSlop?: TouchableProps['hitSlop'];
  style?: StyleProp<ViewStyle>;
}

export const TextLink = ({
  label,
  onPress,
  accessibilityLabel = label,
  hitSlop = 14,
  style,
  variant = 'T12',
  ...textProps
}: TextLinkProps) => (
  <Touchable label={accessibilityLabel} onPress={onPress} hitSlop={hitSlop} style={style}>
    <VelmoraText variant={variant} underline {...textProps}>
      {label}
    </VelmoraText>
  </Touchable>
);
