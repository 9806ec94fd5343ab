import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

import { leftToRight } from './text';

dayjs.extend(advancedFormat);

type DateValue = string | number | Date | null | undefined;

const patterns = {
  ll: { dateStyle: 'medium' },
  lll: {
    month: 'short',
    day: '2-digit',
    year: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
  },
  weekday: { weekday: 'short' },
  monthDate: { month: 'short', day: 'numeric' },
} satisfies Record<string, Intl.DateTimeFormatOptions>;

/** A date in the language of the app; nothing where the value is no date. */
export function formatDate(
  value: DateValue,
  pattern: keyof typeof patterns | 'yyyy-mm-dd',
  language = 'en',
): string {
  const date = readDate(value);
  if (Number.isNaN(date.getTime())) return '';
  if (pattern === 'yyyy-mm-dd') return dayjs(date).format('YYYY-MM-DD');

  const locale = language === 'ar' ? 'ar-AE-u-ca-gregory-nu-latn' : 'en-US';
  const text = inLatinDigits(new Intl.DateTimeFormat(locale, patterns[pattern]).format(date));
  return pattern === 'weekday' ? text.toUpperCase() : text;
}

/** iPhones write Arabic dates in Arabic-Indic digits whatever the locale asks for; prices are not. */
const inLatinDigits = (text: string) =>
  text.replace(/[٠-٩]/g, (digit) => String(digit.charCodeAt(0) - 0x660));

/** "March 5th 2024", in English whatever the language of the app. */
export function longDate(value: DateValue): string | null {
  const date = dayjs(value || null);
  return date.isValid() ? date.format('MMMM Do YYYY') : null;
}

/** "5th Mar 2024", in English whatever the language of the app. */
export const dayOfMonth = (value: DateValue) => englishDate(value, 'Do MMM YYYY');

/** "05 March 2024", in English whatever the language of the app. */
export const reviewDay = (value: DateValue) => englishDate(value, 'DD MMMM YYYY');

/** As a pattern wants it, in English whatever the language; nothing where the value is no date. */
export function englishDate(value: DateValue, pattern: string): string {
  const date = dayjs(value || null);
  return date.isValid() ? date.format(pattern) : '';
}

/** "Tue, 5 Mar", in English whatever the language of the app. */
export const weekdayDate = (value: DateValue) => englishDate(value, 'ddd, D MMM');

/** "March 5th 2024, 3:07 pm", without the time at midnight. */
export function dateCheker(value: DateValue): string | null {
  const date = dayjs(value || null);
  if (!date.isValid()) return null;
  const isMidnight = date.format('HH:mm:ss') === '00:00:00';
  return isMidnight ? longDate(value) : date.format('MMMM Do YYYY, h:mm a');
}

/** "Mar 5th 2024, 3:07 pm", or nothing where the value is no date. */
export const shortDateTime = (value: DateValue) => englishDate(value, 'MMM Do YYYY, h:mm a');

/** "3:07 pm, March 05, 2024"; at midnight the date alone, as "March 05 2024". */
export function timeAndDate(value: DateValue): string {
  const isMidnight = englishDate(value, 'HH:mm:ss') === '00:00:00';
  const text = englishDate(value, isMidnight ? 'MMMM DD YYYY' : 'h:mm a, MMMM DD, YYYY');
  return text && leftToRight(text);
}

/** A day alone is that day wherever the shopper is. Not every engine reads a blank before the time. */
function readDate(value: DateValue): Date {
  const text =
    typeof value === 'string' &&
    value.replace(/^\d{4}-\d\d-\d\d$/, '$& 00:00').replace(/^(\d{4}-\d\d-\d\d) /, '$1T');
  return new Date(text || (value ?? NaN));
}
