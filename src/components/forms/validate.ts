/** What one field must hold, with the words for what is wrong with it. */
export interface Rule<Name extends string = string> {
  name: Name;
  kind?: 'text' | 'email';
  /** Searched for anywhere in the value; an absent one matches everything. */
  pattern?: string;
  empty: string;
  invalid?: string;
}

export interface FieldError<Name extends string = string> {
  name: Name;
  message: string;
}

/** The first field that is not right, in the order of the rules. */
export function findError<Name extends string>(
  values: Partial<Record<Name, string>>,
  rules: Rule<Name>[],
): FieldError<Name> | undefined {
  for (const { name, kind, pattern, empty, invalid = empty } of rules) {
    const value = values[name] ?? '';
    if (!value) return { name, message: empty };
    const isRight = kind === 'email' ? isEmail(value) : new RegExp(pattern ?? '').test(value);
    if (!isRight) return { name, message: invalid };
  }
  return undefined;
}

/** Any address whose domain has at least two parts. */
const isEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);
