import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, InputField } from '#/components';

type TextInputContainerProps = ComponentProps<typeof InputField> & { error?: string };

/** A field of the address form, with what is wrong with it underneath. */
export const TextInputContainer = ({ error, ...input }: TextInputContainerProps) => (
  <View style={styles.field}>
    <InputField
      returnKeyType="done"
      {...input}
      isInvalid={!!error}
      containerStyle={[styles.box, !!error && styles.invalid]}
    />
    {error ? <ErrorTextMesage errorMessage={error} /> : null}
  </View>
);

const styles = StyleSheet.create({
  field: { flex: 1 },
  box: { height: 48, marginVertical: 0, backgroundColor: '#F4F4F5' },
  invalid: { backgroundColor: '#FFF2F3' },
});
