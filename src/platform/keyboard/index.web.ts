import { ScrollView, type TextInputInstance, View } from 'react-native';

/** Browsers scroll to focused inputs themselves. */
export const KeyboardAwareScrollView = ScrollView;
export const KeyboardAvoidingView = View;

export { SkipLink } from './SkipLink';

export const openKeyboard = (input: TextInputInstance | null) => input?.focus();
