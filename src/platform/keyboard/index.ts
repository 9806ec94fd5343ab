export { KeyboardAvoidingView, KeyboardAwareScrollView } from 'react-native-keyboard-controller';

export { SkipLink } from './SkipLink';
