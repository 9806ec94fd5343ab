import { ScrollView, View } from 'react-native';

/** Browsers bring a focused field into view themselves. */
export const KeyboardAwareScrollView = ScrollView;
export const KeyboardAvoidingView = View;

export { SkipLink } from './SkipLink';
