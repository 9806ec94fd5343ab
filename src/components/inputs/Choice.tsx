import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface ChoiceProps {
  label: string;
  isChosen?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Drawn in place of the label. */
  children?: ReactNode;
}

/** A box beside others, of which one is chosen. `RadioRow` is the same for a list. */
export const Choice = ({ label, isChosen = false, onPress, style, children }: ChoiceProps) => (
  <Touchable
    label={label}
    accessibilityRole="radio"
    accessibilityState={{ checked: isChosen }}
    onPress={onPress}
    style={[styles.choice, isChosen && styles.chosen, style]}
  >
    {children ?? (
      <VelmoraText variant="T12" mediumText center color={isChosen ? palette.white : palette.black}>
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
