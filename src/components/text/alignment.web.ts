import { StyleSheet, type TextStyle } from 'react-native';

/** Browsers swap sides for "start" and "end" alone. */
export const { leftText, rightText } = StyleSheet.create({
  leftText: { textAlign: 'start' } as unknown as TextStyle,
  rightText: { textAlign: 'end' } as unknown as TextStyle,
});
