import type { ComponentProps } from 'react';

import { Field } from '#/components';

export const TextInputContainer = (input: ComponentProps<typeof Field>) => (
  <Field
    variant="filled"
    returnKeyType="done"
    {...input}
    // "Done" closes the keyboard.
    submitBehavior="blurAndSubmit"
    onSubmitEditing={undefined}
    style={{ flex: 1 }}
  />
);
