import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { palette } from '../theme/palette';
import { ErrorTextMesage } from './ErrorTextMesage';
import { BaseTextInput, type BaseTextInputProps } from './BaseTextInput';

interface VelmoraTextInputProps extends Omit<BaseTextInputProps, 'style'> {
  errorMessage?: string;
  inputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A bordered field with its error message below. */
export const VelmoraTextInput = ({
  errorMessage,
  inputStyle,
  containerStyle,
  ...input
}: VelmoraTextInputProps) => (
  <View style={containerStyle}>
    <BaseTextInput
      placeholderTextColor={palette.grey_4}
      errorMessage={errorMessage}
      {...input}
      style={[box, inputStyle]}
    />
    {errorMessage ? <ErrorTextMesage errorMessage={errorMessage} /> : null}
  </View>
);

const box: TextStyle = {
  height: 40,
  paddingHorizontal: 10,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: palette.grey_11,
  backgroundColor: palette.white,
};
