import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface RadioRowProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A radio button for lists. Use `ChoiceChip` for chips. */
export const RadioRow = ({ label, isSelected, onPress, style }: RadioRowProps) => (
  <Touchable
    label={label}
    accessibilityRole="radio"
    accessibilityState={{ checked: isSelected }}
    onPress={onPress}
    style={[styles.row, style]}
  >
    <View style={styles.circle}>{isSelected && <View style={styles.dot} />}</View>
    <VelmoraText variant="T14" style={styles.label}>
      {label}
    </VelmoraText>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  circle: {
    width: 17,
    height: 17,
    padding: 3,
    borderWidth: 1,
    borderRadius: 9,
    borderColor: palette.black,
  },
  dot: { flex: 1, borderRadius: 5, backgroundColor: palette.black },
  label: { flexShrink: 1 },
});
