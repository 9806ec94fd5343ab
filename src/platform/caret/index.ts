import type { TextInputChangeEvent, TextInputInstance } from 'react-native';

/** The position of the caret after a change. */
export const getCaret = ({ nativeEvent }: TextInputChangeEvent): number | undefined =>
  // Missing from the types of React Native.
  (nativeEvent as { selection?: { end: number } }).selection?.end;

/** Call this in a layout effect, once the input has received the new text. */
export const moveCaret = (input: TextInputInstance, _text: string, position: number) =>
  input.setSelection(position, position);
