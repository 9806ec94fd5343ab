import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface ChoiceChipProps {
  label: string;
  isSelected?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Drawn in place of the label. */
  children?: ReactNode;
}

/** A box beside others, of which one is chosen. `RadioRow` is the same for a list. */
export const ChoiceChip = ({
  label,
  isSelected = false,
  onPress,
  style,
  children,
}: ChoiceChipProps) => (
  <Touchable
    label={label}
    accessibilityRole="radio"
    accessibilityState={{ checked: isSelected }}
    onPress={onPress}
    style={[styles.choice, isSelected && styles.chosen, style]}
  >
    {children ?? (
      <VelmoraText
        variant="T12"
        mediumText
        center
        color={isSelected ? palette.white : palette.black}
      >
        {label}
      </VelmoraText>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  choice: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_12,
    backgroundColor: palette.grey_10,
  },
  chosen: { borderColor: '#2E6FD9', backgroundColor: '#2E6FD9' },
});
