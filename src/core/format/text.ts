import { store } from '#/core/store';

/**
 * Fills `{name}` with the value of that name, whatever the case in which it is written. An amount
 * stays on the line of its currency, a measure on that of its unit.
 */
export function replaceVariables(
  template: string | null | undefined,
  variables: Record<string, string | number | null | undefined>,
): string {
  return Object.entries(variables).reduce(
    (text, [name, value]) =>
      text.replace(new RegExp(`\\{${name}\\}`, 'gi'), () => `${value ?? ''}`),
    (template ?? '')
      .replace(/(\{currency\}) (?=\{)/gi, '$1\u00a0')
      .replace(/ (?=\{\w*unit\})/gi, '\u00a0'),
  );
}

/** For plain words that go into an editor's HTML. */
export const escapeHtml = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

/** Keeps what is written from left to right in one piece within an Arabic sentence. */
export const leftToRight = (text: string) =>
  store.getState().auth.language === 'ar' ? `\u2066${text}\u2069` : text;

/** Keeps what others wrote in its own direction, whatever the language around it. */
export const inOwnDirection = (text: string) => `\u2068${text}\u2069`;

/** Several things one after the other, with the comma of the shopper's language. */
export const listed = (parts: (string | null | undefined)[]) =>
  parts.filter(Boolean).join(store.getState().auth.language === 'ar' ? '، ' : ', ');

/** What a control is called that is for one thing among others: "Remove: Teal Cushion", "Cart: 2". */
export const labelFor = (control: string, thing: string | number | null | undefined) =>
  thing ? `${control}: ${thing}` : control;

export function truncateString({
  inputString,
  count = 25,
}: {
  inputString: string;
  count?: number;
}) {
  return inputString.length > count ? `${inputString.slice(0, count)}...` : inputString;
}
