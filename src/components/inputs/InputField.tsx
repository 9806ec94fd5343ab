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
  /** Masks the text, and adds a button that reveals it. */
  isSecureText?: boolean;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

export function InputField({
  isDisabled = false,
  isSecureText = false,
  color = palette.black,
  containerStyle,
  ...input
}: InputFieldProps) {
  const [isRevealed, setRevealed] = useState(false);
  const strings = useCommonStrings();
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
        secureTextEntry={isSecureText && !isRevealed}
        style={[field, { color }]}
      />
      {isSecureText && (
        <IconButton
          icon={isRevealed ? 'eye' : 'eyeOff'}
          label={labelFor(isRevealed ? strings.hideText : strings.showText, input.placeholder)}
          onPress={() => setRevealed(!isRevealed)}
        />
      )}
    </Block>
  );
}

/** Fills the height of its box, so the whole box can be tapped. */
const field: TextStyle = { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingVertical: 10 };

const box: ViewStyle = {
  width: '100%',
  marginVertical: 5,
  paddingHorizontal: 10,
  borderRadius: 10,
  borderColor: '#D7151D',
};
