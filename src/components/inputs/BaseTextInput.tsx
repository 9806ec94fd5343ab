import type { Ref } from 'react';
import { TextInput, type TextInputProps, type TextStyle } from 'react-native';

import { formatList } from '#/core/format';

import { useFonts } from '../text/useFonts';
import { palette } from '../theme/palette';
import { inputTextAlign } from './alignment';

export interface BaseTextInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
  /** What is wrong with what was typed. It is read out with the field; who draws that shows it. */
  errorMessage?: string;
}

/** What is typed in any field: the app's fonts, and Latin digits whatever the keyboard writes. */
export function BaseTextInput({ onChangeText, errorMessage, style, ...rest }: BaseTextInputProps) {
  const { regular } = useFonts();
  const { accessibilityLabel: label = rest.placeholder } = rest;
  const numeric = numericKeyboards.includes(rest.keyboardType ?? '');
  return (
    <TextInput
      allowFontScaling={false}
      {...rest}
      accessibilityLabel={formatList([label, errorMessage])}
      aria-invalid={!!errorMessage}
      // The return key of a field with several lines begins a new one.
      submitBehavior={rest.multiline ? 'newline' : rest.submitBehavior}
      // Browsers know it by this name.
      blurOnSubmit={rest.submitBehavior !== 'submit'}
      onChangeText={(text) => onChangeText?.(numeric ? toLatinDigits(text) : text)}
      style={[base, regular, style]}
    />
  );
}

const numericKeyboards = ['number-pad', 'numeric', 'phone-pad', 'decimal-pad'];

/** Arabic keyboards write ٠ to ٩, Persian ones ۰ to ۹. */
export const toLatinDigits = (text: string) =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16));

const base: TextStyle = {
  fontSize: 14,
  color: palette.black,
  textAlign: inputTextAlign,
  // Without a style the browser draws its own ring around the field, whatever the width.
  outlineStyle: 'solid',
  outlineWidth: 0,
};
