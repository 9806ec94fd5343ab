import { logError } from '#/core/report';

/** What one field must hold, with the words for what is wrong with it. */
export interface ValidationRule<Values extends object = Record<string, string>> {
  name: keyof Values & string;
  /** How it is kept, whatever it looks like as it was typed. */
  normalize?: (text: string) => string;
  kind?: 'text' | 'email';
  /** Searched for anywhere in the value; an absent one matches everything. */
  pattern?: string;
  /** A check that needs more than a pattern, or the other fields. */
  isValid?: (values: Values) => boolean;
  /** Without these words it may be left empty. */
  requiredMessage?: string;
  invalidMessage?: string;
}

export type FieldErrors<Values> = Partial<Record<keyof Values, string>>;

/** What was typed, as it is kept. */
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

/** What is wrong with each field, told by the first rule that it breaks. */
export function getFieldErrors<Values extends object>(
  input: Values,
  rules: ValidationRule<Values>[],
) {
  const values = normalizeValues(input, rules);
  const mistakes: FieldErrors<Values> = {};
  for (const rule of rules) {
    const message = mistakeIn(values, rule);
    if (message !== undefined) mistakes[rule.name] ??= message;
  }
  return mistakes;
}

function mistakeIn<Values extends object>(values: Values, rule: ValidationRule<Values>) {
  const { name, requiredMessage, invalidMessage = requiredMessage ?? '' } = rule;
  const value = values[name];
  const isEmpty = !value || !String(value).trim();
  if (isEmpty && requiredMessage !== undefined) return requiredMessage;
  const fits = isEmpty || hasForm(String(value), rule);
  return fits && (rule.isValid?.(values) ?? true) ? undefined : invalidMessage;
}

const hasForm = (text: string, { kind, pattern = '' }: Pick<ValidationRule, 'kind' | 'pattern'>) =>
  kind === 'email' ? isEmail(text) : matches(text, pattern);

/** Nobody could send a form whose settings hold a broken expression: it asks for nothing. */
function matches(text: string, pattern: string) {
  try {
    return new RegExp(pattern).test(text);
  } catch (error) {
    logError(error, { pattern });
    return true;
  }
}

/** Any address whose domain has at least two parts. */
const isEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);
