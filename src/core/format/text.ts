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
export const isolateLtr = (text: string) =>
  store.getState().auth.language === 'ar' ? `\u2066${text}\u2069` : text;

/** Keeps what others wrote in its own direction, whatever the language around it. */
export const isolateBidi = (text: string) => `\u2068${text}\u2069`;

/**
 * Several things one after the other, with the comma of the shopper's language; what has commas of
 * its own stands between stronger marks.
 */
export function formatList(parts: (string | null | undefined)[]) {
  const things = parts.filter(Boolean);
  const hasCommas = things.some((thing) => /[,،] /.test(thing ?? ''));
  const isArabic = store.getState().auth.language === 'ar';
  const [comma, semicolon] = isArabic ? ['، ', '؛ '] : [', ', '; '];
  return things.join(hasCommas ? semicolon : comma);
}

/**
 * A number with what it counts. A word that changes with its number has its forms one after the
 * other, "item|items"; in Arabic those for one, two, a few and many, of which the second needs no
 * number.
 */
export function pluralize(count: number | null | undefined, words: string): string {
  const [one = '', others = one, few, many = few] = words.split('|');
  const rest = (count ?? 0) % 100;
  if (!few) return `${count ?? ''} ${count === 1 ? one : others}`;
  if (count === 2) return others;
  return `${count ?? ''} ${rest < 3 ? one : rest < 11 ? few : many}`;
}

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
