import { logError } from '#/core/report';

/** A rule for one field, with its error messages. */
export interface ValidationRule<Values extends object = Record<string, string>> {
  name: keyof Values & string;
  /** Converts the input to the format that is validated and submitted. */
  normalize?: (text: string) => string;
  /** May match anywhere in the value. */
  pattern?: string | RegExp;
  /** For checks that a pattern can’t express, or that depend on other fields. */
  isValid?: (values: Values) => boolean;
  /** The field is optional without this message. */
  requiredMessage?: string;
  invalidMessage?: string;
}

export type FieldErrors<Values> = Partial<Record<keyof Values, string>>;

export const normalizeValues = <Values extends object>(
  input: Values,
  rules: ValidationRule<Values>[],
): Values => ({
  ...input,
  ...Object.fromEntries(
    rules.flatMap(({ name, normalize }) =>
      normalize ? [[name, normalize(String(input[name] ?? ''))]] : [],
    ),
  ),
});

/** Returns the message of the first rule that each field breaks. */
export function getFieldErrors<Values extends object>(
  input: Values,
  rules: ValidationRule<Values>[],
) {
  const values = normalizeValues(input, rules);
  const errors: FieldErrors<Values> = {};
  for (const rule of rules) {
    const message = getError(values, rule);
    if (message !== undefined) errors[rule.name] ??= message;
  }
  return errors;
}

function getError<Values extends object>(values: Values, rule: ValidationRule<Values>) {
  const { name, requiredMessage, invalidMessage = requiredMessage ?? '' } = rule;
  const value = values[name];
  const isEmpty = !value || !String(value).trim();
  if (isEmpty && requiredMessage !== undefined) return requiredMessage;
  const isWellFormed = isEmpty || matches(String(value), rule.pattern ?? '');
  return isWellFormed && (rule.isValid?.(values) ?? true) ? undefined : invalidMessage;
}

/** An invalid pattern in the settings accepts everything, so the form can still be submitted. */
function matches(text: string, pattern: string | RegExp) {
  try {
    return new RegExp(pattern).test(text);
  } catch (error) {
    logError(error, { pattern });
    return true;
  }
}
