import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { labelFor } from '#/core/format';

import { Block } from '../layout/Block';
import { useCommonStrings } from '../text/useCommonStrings';
import { palette } from '../theme/palette';
import { IconButton } from '../touch/IconButton';
import { BaseTextInput, type BaseTextInputProps } from './BaseTextInput';

interface InputFieldProps extends Omit<
  BaseTextInputProps,
  'editable' | 'secureTextEntry' | 'style'
> {
  isDisabled?: boolean;
  /** Hidden, with a button that shows it. */
  isSecureText?: boolean;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A rounded field of one line. */
export function InputField({
  isDisabled = false,
  isSecureText = false,
  color = palette.black,
  containerStyle,
  ...input
}: InputFieldProps) {
  const [revealed, setRevealed] = useState(false);
  const words = useCommonStrings();
  return (
    <Block
      flex={false}
      row
      center
      selfcenter
      color="white"
      style={[box, { borderBottomWidth: input.errorMessage ? 1 : 0 }, containerStyle]}
    >
      <BaseTextInput
        placeholderTextColor={palette.grey_8}
        {...input}
        editable={!isDisabled}
        secureTextEntry={isSecureText && !revealed}
        style={[field, { color }]}
      />
      {isSecureText && (
        <IconButton
          icon={revealed ? 'eye' : 'eyeOff'}
          label={labelFor(revealed ? words.hideText : words.showText, input.placeholder)}
          onPress={() => setRevealed(!revealed)}
        />
      )}
    </Block>
  );
}

/** As high as its box: all of it can be pressed. */
const field: TextStyle = { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingVertical: 10 };

const box: ViewStyle = {
  width: '100%',
  marginVertical: 5,
  paddingHorizontal: 10,
  borderRadius: 10,
  borderColor: '#D7151D',
};
