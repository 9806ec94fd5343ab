import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Text } from '../text/Text';
import { useFonts } from '../text/useFonts';
import { Touchable } from '../touch/Touchable';

type ActionButtonProps = {
  onPress?: () => void;
  disabled?: boolean;
  secondLabel?: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
  secondLabelStyle?: StyleProp<TextStyle>;
  buttonColor?: string;
  buttonStyle?: StyleProp<ViewStyle>;
} & (
  | { label: string; accessibilityLabel?: string }
  // A label that isn’t text, such as a loader, needs one for screen readers.
  | { label: ReactNode; accessibilityLabel: string }
);

/** A small centred button for forms. */
export function ActionButton({
  label,
  accessibilityLabel = String(label),
  onPress,
  disabled = false,
  secondLabel,
  labelStyle,
  secondLabelStyle,
  buttonColor = 'white',
  buttonStyle,
}: ActionButtonProps) {
  const { regular } = useFonts();
  return (
    <Touchable
      label={accessibilityLabel}
      onPress={onPress}
      disabled={disabled}
      hitSlop={6}
      style={[{ backgroundColor: buttonColor }, box, buttonStyle]}
    >
      <Text size={10} style={[regular, labelStyle]}>
        {label}
        {secondLabel ? (
          <Text size={10} style={[regular, secondLabelStyle]}>
            {secondLabel}
          </Text>
        ) : null}
      </Text>
    </Touchable>
  );
}

const box: ViewStyle = {
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  marginHorizontal: 10,
  marginVertical: 5,
  padding: 10,
  borderRadius: 5,
};
