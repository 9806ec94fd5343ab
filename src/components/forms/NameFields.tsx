import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { Field } from './Field';
import { inputPresets } from './inputPresets';

type FieldProps = ComponentProps<typeof Field>;

interface NameFieldsProps extends FieldProps {
  /** `field` of `useForm`. */
  field: (name: 'firstName' | 'lastName') => FieldProps;
  firstName: string;
  lastName: string;
  Input?: ComponentType<FieldProps>;
}

/** First and last name, side by side. Other props apply to both fields. */
export const NameFields = (props: NameFieldsProps) => {
  const { field, firstName, lastName, autoFocus, Input = Field, ...sharedProps } = props;
  return (
    <View style={styles.row}>
      <Input
        {...field('firstName')}
        {...inputPresets.firstName}
        {...sharedProps}
        {...(autoFocus && { autoFocus })}
        placeholder={firstName}
        style={styles.half}
      />
      <Input
        {...field('lastName')}
        {...inputPresets.lastName}
        {...sharedProps}
        placeholder={lastName}
        style={styles.half}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
