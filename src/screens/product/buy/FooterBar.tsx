import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { MainButton, palette } from '#/components';

export const FooterBar = ({ note, children }: { note?: ReactNode; children: ReactNode }) => (
  <View style={styles.bar}>
    {note}
    <View style={styles.row}>{children}</View>
  </View>
);

interface FooterButtonProps {
  label: string;
  isBusy: boolean;
  disabled: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const FooterButton = ({ label, isBusy, disabled, onPress, style }: FooterButtonProps) => (
  <MainButton
    label={label}
    processing={isBusy}
    showLotieLoader
    disabled={disabled || isBusy}
    onPress={onPress}
    backgroundColor={disabled ? palette.disabled_button_color : '#2F2F2F'}
    style={[styles.button, style]}
  />
);

const styles = StyleSheet.create({
  bar: {
    gap: 6,
    padding: 10,
    borderTopWidth: 1,
    borderTopColor: palette.grey,
    backgroundColor: palette.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  button: { height: 45 },
});
