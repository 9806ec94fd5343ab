import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, InputField, palette } from '#/components';

type FieldProps = ComponentProps<typeof InputField> & { error?: string };

/** A field of the sheet, with what is wrong with it underneath. */
export const Field = ({ error, containerStyle, ...input }: FieldProps) => (
  <View style={containerStyle}>
    <InputField
      autoCorrect={false}
      autoCapitalize="none"
      {...input}
      containerStyle={[styles.box, !!error && styles.wrong]}
    />
    {error ? <ErrorTextMesage errorMessage={error} /> : null}
  </View>
);

const styles = StyleSheet.create({
  box: {
    height: 48,
    borderWidth: 1,
    borderBottomWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
  },
  wrong: { borderColor: palette.error },
});
