import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, InputField, palette } from '#/components';

type FieldProps = ComponentProps<typeof InputField> & { error?: string };

/** A field of the sheet, with what is wrong with it underneath. */
export function Field({ error, containerStyle, ...input }: FieldProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={containerStyle}>
      <InputField
        autoCorrect={false}
        autoCapitalize="none"
        {...input}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        containerStyle={[styles.box, isFocused && styles.focused, !!error && styles.wrong]}
      />
      {error ? <ErrorTextMesage errorMessage={error} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 48,
    borderWidth: 1,
    borderBottomWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
  },
  focused: { borderColor: palette.black },
  wrong: { borderColor: palette.error },
});
