import type { Ref } from 'react';
import {
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';

import { formatList, normalizeInput } from '#/core/format';

import { useFonts } from '../text/useFonts';
import { palette } from '../theme/palette';
import { inputTextAlign } from './alignment';
import { useCaret } from './useCaret';

export interface BaseTextInputProps extends TextInputProps {
  ref?: Ref<TextInputInstance>;
  /** Announced with the field. Displaying it is up to the parent. */
  errorMessage?: string;
}

/** The base of all text fields: sets the fonts, and normalises numbers. */
export function BaseTextInput({ onChangeText, errorMessage, style, ...rest }: BaseTextInputProps) {
  const { regular } = useFonts();
  const { accessibilityLabel: label = rest.placeholder } = rest;
  const isNumeric = numericKeyboards.includes(rest.keyboardType ?? '');
  const keepCaret = useCaret(rest.value);
  return (
    <TextInput
      allowFontScaling={false}
      {...rest}
      accessibilityLabel={formatList([label, errorMessage])}
      aria-invalid={!!errorMessage}
      // In multiline fields, the return key inserts a line break.
      submitBehavior={rest.multiline ? 'newline' : rest.submitBehavior}
      // The equivalent of `submitBehavior` on the web.
      blurOnSubmit={rest.submitBehavior !== 'submit'}
      // A controlled selection determines the position of the caret.
      onChange={rest.selection ? undefined : keepCaret}
      onChangeText={(text) => onChangeText?.(isNumeric ? normalizeInput(text) : text)}
      style={[
        base,
        rest.multiline && topAligned,
        regular,
        isNumeric && !!rest.value && leftToRight,
        style,
      ]}
    />
  );
}

const numericKeyboards = ['number-pad', 'numeric', 'phone-pad', 'decimal-pad'];

/** Keeps the groups of "+971 50 123 4567" in order. Not for placeholders, which may be Arabic. */
const leftToRight: TextStyle = { writingDirection: 'ltr' };

/** Android centres text vertically by default. */
const topAligned: TextStyle = { textAlignVertical: 'top' };

const base: TextStyle = {
  fontSize: 14,
  color: palette.black,
  textAlign: inputTextAlign,
  // Android adds padding by default, which cuts off letters in low fields.
  paddingVertical: 0,
  // Browsers draw their own focus ring unless the style is set too.
  outlineStyle: 'solid',
  outlineWidth: 0,
};
