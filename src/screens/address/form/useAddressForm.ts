import { useState } from 'react';

import { type FieldError, findError } from '#/components/forms/validate';

import type { AddressValues } from './record';
import { type FieldName, localNumber, useAddressRules } from './rules';

/** What is typed and chosen in the form, and the first mistake that saving has found in it. */
export function useAddressForm(initial: AddressValues) {
  const { rulesFor, callingCode } = useAddressRules();
  const [values, setValues] = useState(initial);
  const [wrong, setWrong] = useState<FieldError<FieldName>>();

  // A phone may fill in several fields at once.
  const change = (changed: Partial<AddressValues>) =>
    setValues((current) => ({ ...current, ...changed }));

  const field = (name: FieldName, clean = (text: string) => text) => ({
    value: values[name],
    error: wrong?.name === name ? wrong.message : undefined,
    onChangeText: (text: string) => {
      change({ [name]: clean(text) });
      if (wrong?.name === name) setWrong(undefined);
    },
  });

  const phoneField = (name: FieldName) => field(name, (text) => localNumber(text, callingCode));

  /** Shows the first mistake, and gives whether there is none. */
  function check() {
    const found = findError(values, rulesFor(values));
    setWrong(found);
    return !found;
  }
  return { values, change, field, phoneField, check };
}

export type AddressForm = ReturnType<typeof useAddressForm>;
