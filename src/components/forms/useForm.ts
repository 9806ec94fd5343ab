import { useEffect, useRef, useState } from 'react';

import { getGenericErrorText } from '#/core/constants/errors';
import { useAsyncAction } from '#/core/useAsyncAction';
import { toast } from '#/platform/toast';

import { useLanguage } from '../text/useLanguage';
import { useCommonStrings } from '../text/useCommonStrings';
import { saveDraft, readDraft } from './drafts';
import {
  normalizeValues,
  getFieldErrors,
  type FieldErrors,
  type ValidationRule,
} from './validation';

/** A text field, or whatever else can lead the shopper to itself. */
type Input = { focus: () => void } | null;

interface FormSettings<Values> {
  /**
   * Called with values that are right. While it works the fields are locked; it may resolve with
   * what the service has against one of them: an empty text where it did not answer.
   */
  onSubmit?: (values: Values) => Promise<FieldErrors<Values> | void> | void;
  /** Every mistake is told at once, not the first alone. */
  showAllErrors?: boolean;
  /** Typing in any field takes every message away, not just its own. */
  clearAllOnChange?: boolean;
  /** The name under which the form finds what was typed when it is opened again. */
  draftKey?: string;
}

/**
 * What is typed and chosen in a form, and what is wrong with it.
 *
 *   const form = useForm({ email: '' }, [rules.email], { onSubmit: send });
 *   <Field {...form.field('email')} placeholder="E-mail" />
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
  const [values, setValues] = useState<Values>(() => ({
    ...initial,
    ...(draftKey && readDraft(draftKey)),
  }));
  useEffect(() => {
    if (draftKey) saveDraft(draftKey, values);
  }, [draftKey, values]);
  const [mistakes, setMistakes] = useState<FieldErrors<Values>>({});
  const { checkField } = useCommonStrings();
  const language = useLanguage();
  const inputs = useRef(new Map<Name, Input>());

  const [isBusy, send] = useAsyncAction(async (sent: Values) => {
    // What went wrong the last time must not stand beside how it goes now.
    toast.hide();
    tell(inWords((await onSubmit?.(sent)) ?? {}, getGenericErrorText(language)));
  });

  function tell(found: FieldErrors<Values>) {
    setMistakes(found);
    // The first one may have scrolled out of view.
    const first = [...inputs.current].find(([name]) => found[name] !== undefined);
    first?.[1]?.focus();
  }

  // A phone may fill in several fields at once.
  function change(changed: Partial<Values>) {
    setValues((current) => ({ ...current, ...changed }));
    setMistakes((current) => (clearAllOnChange ? {} : without(current, Object.keys(changed))));
  }

  function submit() {
    const inForce = typeof rules === 'function' ? rules(values) : rules;
    const found = getFieldErrors(values, inForce);
    const names = Object.keys(found) as Name[];
    if (names.length === 0) {
      const sent = normalizeValues(values, inForce);
      setValues(sent);
      return send(sent);
    }
    tell(showAllErrors ? found : (without(found, names.slice(1)) as FieldErrors<Values>));
  }

  /** Leads to the next field; after the last one the form is sent. */
  function goOn(from: Name) {
    const drawn = [...inputs.current].filter(([, input]) => input);
    const next = drawn[drawn.findIndex(([name]) => name === from) + 1];
    if (next) next[1]?.focus();
    else submit();
  }

  /** What a text field is given. `clean` tidies up what is typed. */
  const field = (name: Name, clean = (text: string) => text) => ({
    ref: (input: Input) => void inputs.current.set(name, input),
    value: String(values[name] ?? ''),
    onChangeText: (text: string) => change({ [name]: clean(text) } as Partial<Values>),
    // The settings may lack the words for it.
    errorMessage: mistakes[name] === '' ? checkField : mistakes[name],
    editable: !isBusy,
    submitBehavior: 'submit' as const,
    onSubmitEditing: () => goOn(name),
  });

  return { values, change, field, isBusy, submit };
}

/** Nothing is wrong with a field whose service did not answer. */
const inWords = <Values>(refused: FieldErrors<Values>, unanswered: string) =>
  Object.fromEntries(
    Object.entries(refused).map(([name, words]) => [name, words === '' ? unanswered : words]),
  ) as FieldErrors<Values>;

const without = <Record extends object>(record: Record, names: string[]) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name))) as Record;
