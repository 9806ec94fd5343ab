export { KeyboardAvoidingView, KeyboardAwareScrollView } from 'react-native-keyboard-controller';

export { WayPast } from './WayPast';
