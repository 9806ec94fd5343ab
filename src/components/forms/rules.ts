/** What one field must hold, with the words for what is wrong with it. */
export interface Rule<Values extends object = Record<string, string>> {
  name: keyof Values & string;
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

/** What is wrong with each field, told by the first rule that it breaks. */
export function findMistakes<Values extends object>(values: Values, rules: Rule<Values>[]) {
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
  kind === 'email' ? isEmail(text) : new RegExp(pattern).test(text);

/** Any address whose domain has at least two parts. */
const isEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);
