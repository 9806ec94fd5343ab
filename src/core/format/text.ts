import { store } from '#/core/store';

/**
 * Replaces placeholders such as `{amount}`, ignoring case. Non-breaking spaces keep amounts and
 * measurements on the same line as their currency or unit.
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

/** Escapes plain text that is inserted into HTML from the content service. */
export const escapeHtml = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

/** Isolates left-to-right text, such as an amount, within Arabic text. */
export const isolateLtr = (text: string) =>
  store.getState().auth.language === 'ar' ? `\u2066${text}\u2069` : text;

/** Isolates user-generated text, so that its direction doesn’t affect the text around it. */
export const isolateBidi = (text: string) => `\u2068${text}\u2069`;

/** Joins items with commas, or with semicolons if an item contains a comma. */
export function formatList(texts: (string | null | undefined)[]) {
  const items = texts.filter(Boolean);
  const hasCommas = items.some((item) => /[,،] /.test(item ?? ''));
  const isArabic = store.getState().auth.language === 'ar';
  const [comma, semicolon] = isArabic ? ['، ', '؛ '] : [', ', '; '];
  return items.join(hasCommas ? semicolon : comma);
}

/**
 * Adds the plural form for a number. English forms are "one|other", Arabic ones "one|two|few|many";
 * the Arabic dual is shown without a number.
 */
export function pluralize(count: number | null | undefined, forms: string): string {
  const [one = '', others = one, few, many = few] = forms.split('|');
  const rest = (count ?? 0) % 100;
  if (!few) return `${count ?? ''} ${count === 1 ? one : others}`;
  if (count === 2) return others;
  return `${count ?? ''} ${rest < 3 ? one : rest < 11 ? few : many}`;
}

/** Accessibility label for one of several similar controls: "Remove: Teal Cushion", "Cart: 2". */
export const labelFor = (control: string, item: string | number | false | null | undefined) =>
  item ? `${control}: ${item}` : control;

export function truncateString({
  inputString,
  count = 25,
}: {
  inputString: string;
  count?: number;
}) {
  return inputString.length > count ? `${inputString.slice(0, count)}...` : inputString;
}
