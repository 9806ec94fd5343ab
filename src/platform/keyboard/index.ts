import type { TextInputInstance } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

export { KeyboardAvoidingView, KeyboardAwareScrollView } from 'react-native-keyboard-controller';

export { SkipLink } from './SkipLink';

/** Focuses the input, also if the keyboard was hidden: on Android, the input keeps its focus then. */
export function openKeyboard(input: TextInputInstance | null) {
  if (!KeyboardController.isVisible()) input?.blur();
  input?.focus();
}
