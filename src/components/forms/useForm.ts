import { useRef, useState } from 'react';

import { getGenericErrorText } from '#/core/constants/errors';
import { useAsyncAction } from '#/core/useAsyncAction';
import { toast } from '#/platform/toast';

import { useLanguage } from '../text/useLanguage';
import { useCommonStrings } from '../text/useCommonStrings';
import { useDraft } from './useDraft';
import {
  normalizeValues,
  getFieldErrors,
  type FieldErrors,
  type ValidationRule,
} from './validation';

/** The time until native fields are enabled again after a submission. */
const ENABLE_MS = 100;

/** A text field, or another control that can be focused. */
type Input = { focus: () => void } | null;

interface FormSettings<Values> {
  /**
   * Called with the normalised values once they’re valid. Fields are disabled until it resolves.
   * It may return errors by field; an empty message means that the service didn’t respond.
   */
  onSubmit?: (values: Values) => Promise<FieldErrors<Values> | void> | void;
  /** Shows all errors on submit instead of only the first. */
  showAllErrors?: boolean;
  /** Clears all errors when any field changes, not just that field’s. */
  clearAllOnChange?: boolean;
  /** Stores the values under this key, and restores them when the form is reopened. */
  draftKey?: string;
}

/**
 * The values and errors of a form.
 *
 *   const form = useForm({ email: '' }, [rules.email], { onSubmit: signUp });
 *   <Field {...form.field('email')} placeholder="Email" />
 *   <MainButton label="Send" processing={form.isBusy} onPress={form.submit} />
 */
export function useForm<Values extends object>(
  initial: Values,
  rules: ValidationRule<Values>[] | ((values: Values) => ValidationRule<Values>[]),
  {
    onSubmit,
    showAllErrors = false,
    clearAllOnChange = false,
    draftKey,
  }: FormSettings<Values> = {},
) {
  type Name = keyof Values & string;
  const [values, setValues] = useDraft(draftKey, initial);
  const [errors, setErrors] = useState<FieldErrors<Values>>({});
  const { checkField } = useCommonStrings();
  const language = useLanguage();
  const inputs = useRef(new Map<Name, Input>());

  const [isBusy, submitValues] = useAsyncAction(async (normalized: Values) => {
    // Hides the error of the previous attempt.
    toast.hide();
    const response = (await onSubmit?.(normalized)) ?? {};
    const rejected = withFallbackMessage(response, getGenericErrorText(language));
    setErrors(rejected);
    // The fields are still disabled.
    setTimeout(() => focusFirst(rejected), ENABLE_MS);
  });

  /** Focuses the first invalid field, which may have scrolled out of view. */
  function focusFirst(invalid: FieldErrors<Values>) {
    const first = [...inputs.current].find(([name]) => invalid[name] !== undefined);
    first?.[1]?.focus();
  }

  // Updates the latest state, because autofill changes several fields in one event.
  function change(changed: Partial<Values>) {
    setValues((current) => ({ ...current, ...changed }));
    setErrors((current) => (clearAllOnChange ? {} : omit(current, Object.keys(changed))));
  }

  function submit() {
    const activeRules = typeof rules === 'function' ? rules(values) : rules;
    const newErrors = getFieldErrors(values, activeRules);
    const names = Object.keys(newErrors) as Name[];
    if (names.length === 0) {
      const normalized = normalizeValues(values, activeRules);
      setValues(normalized);
      return submitValues(normalized);
    }
    const shown = showAllErrors
      ? newErrors
      : (omit(newErrors, names.slice(1)) as FieldErrors<Values>);
    setErrors(shown);
    focusFirst(shown);
  }

  /** Focuses the next field, or submits the form after the last one. */
  function focusNext(from: Name) {
    const mounted = [...inputs.current].filter(([, input]) => input);
    const next = mounted[mounted.findIndex(([name]) => name === from) + 1];
    if (next) next[1]?.focus();
    else submit();
  }

  /**
   * The props of a text field. `format` is applied while typing, for example to a card number, but
   * not while deleting: separators could never be deleted.
   */
  const field = (name: Name, format = (text: string) => text) => {
    const value = String(values[name] ?? '');
    return {
      ref: (input: Input) => void inputs.current.set(name, input),
      value,
      onChangeText: (text: string) =>
        change({ [name]: isDeletion(value, text) ? text : format(text) } as Partial<Values>),
      // The message from the settings may be empty.
      errorMessage: errors[name] === '' ? checkField : errors[name],
      editable: !isBusy,
      submitBehavior: 'submit' as const,
      onSubmitEditing: () => focusNext(name),
    };
  };

  return { values, change, field, isBusy, submit };
}

function isDeletion(before: string, after: string): boolean {
  let start = 0;
  while (start < after.length && after[start] === before[start]) start += 1;
  return after.length < before.length && before.endsWith(after.slice(start));
}

/** Replaces empty messages, which mean that the service didn’t respond. */
const withFallbackMessage = <Values>(fieldErrors: FieldErrors<Values>, fallback: string) =>
  Object.fromEntries(
    Object.entries(fieldErrors).map(([name, message]) => [
      name,
      message === '' ? fallback : message,
    ]),
  ) as FieldErrors<Values>;

const omit = <Record extends object>(record: Record, names: string[]) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name))) as Record;
