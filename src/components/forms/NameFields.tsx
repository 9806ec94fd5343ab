import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { Field } from './Field';
import { inputPresets } from './inputPresets';

type FieldProps = ComponentProps<typeof Field>;

interface NameFieldsProps extends FieldProps {
  /** Of the form. */
  field: (name: 'firstName' | 'lastName') => FieldProps;
  /** The placeholders. */
  firstName: string;
  lastName: string;
  Input?: ComponentType<FieldProps>;
}

/** First and last name, side by side. All else goes to both fields. */
export const NameFields = (props: NameFieldsProps) => {
  const { field, firstName, lastName, autoFocus, Input = Field, ...both } = props;
  return (
    <View style={styles.pair}>
      <Input
        {...field('firstName')}
        {...inputPresets.firstName}
        {...both}
        {...(autoFocus && { autoFocus })}
        placeholder={firstName}
        style={styles.half}
      />
      <Input
        {...field('lastName')}
        {...inputPresets.lastName}
        {...both}
        placeholder={lastName}
        style={styles.half}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
