import { logError } from '#/core/report';

/** What one field must hold, with the words for what is wrong with it. */
export interface Rule<Values extends object = Record<string, string>> {
  name: keyof Values & string;
  /** How it is kept, whatever it looks like as it was typed. */
  clean?: (text: string) => string;
  kind?: 'text' | 'email';
  /** Searched for anywhere in the value; an absent one matches everything. */
  pattern?: string;
  /** A check that needs more than a pattern, or the other fields. */
  isRight?: (values: Values) => boolean;
  /** Without these words it may be left empty. */
  empty?: string;
  invalid?: string;
}

export type Mistakes<Values> = Partial<Record<keyof Values, string>>;

/** What was typed, as it is kept. */
export const cleaned = <Values extends object>(typed: Values, rules: Rule<Values>[]): Values => ({
  ...typed,
  ...Object.fromEntries(
    rules.flatMap(({ name, clean }) => (clean ? [[name, clean(String(typed[name] ?? ''))]] : [])),
  ),
});

/** What is wrong with each field, told by the first rule that it breaks. */
export function findMistakes<Values extends object>(typed: Values, rules: Rule<Values>[]) {
  const values = cleaned(typed, rules);
  const mistakes: Mistakes<Values> = {};
  for (const rule of rules) {
    const message = mistakeIn(values, rule);
    if (message !== undefined) mistakes[rule.name] ??= message;
  }
  return mistakes;
}

function mistakeIn<Values extends object>(values: Values, rule: Rule<Values>) {
  const { name, empty, invalid = empty ?? '' } = rule;
  const value = values[name];
  const isEmpty = !value || !String(value).trim();
  if (isEmpty && empty !== undefined) return empty;
  const fits = isEmpty || hasForm(String(value), rule);
  return fits && (rule.isRight?.(values) ?? true) ? undefined : invalid;
}

const hasForm = (text: string, { kind, pattern = '' }: Pick<Rule, 'kind' | 'pattern'>) =>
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
