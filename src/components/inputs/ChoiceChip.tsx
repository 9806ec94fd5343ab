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
  children?: ReactNode;
}

/** A radio button as a chip. Use `RadioRow` for lists. */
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
    style={[styles.chip, isSelected && styles.selected, style]}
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
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_12,
    backgroundColor: palette.grey_10,
  },
  selected: { borderColor: '#2E6FD9', backgroundColor: '#2E6FD9' },
});
