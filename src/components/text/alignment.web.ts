import { StyleSheet, type TextStyle } from 'react-native';

/** Browsers only mirror "start" and "end". */
export const { leftText, rightText } = StyleSheet.create({
  leftText: { textAlign: 'start' } as unknown as TextStyle,
  rightText: { textAlign: 'end' } as unknown as TextStyle,
});
