import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

import { isolateLtr } from './text';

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
export function formatLongDate(value: DateValue): string | null {
  const date = dayjs(value || null);
  return date.isValid() ? date.format('MMMM Do YYYY') : null;
}

/** "5th Mar 2024", in English whatever the language of the app. */
export const formatOrdinalDate = (value: DateValue) => formatEnglishDate(value, 'Do MMM YYYY');

/** "05 March 2024", in English whatever the language of the app. */
export const formatReviewDate = (value: DateValue) => formatEnglishDate(value, 'DD MMMM YYYY');

/** As a pattern wants it, in English whatever the language; nothing where the value is no date. */
export function formatEnglishDate(value: DateValue, pattern: string): string {
  const date = dayjs(value || null);
  return date.isValid() ? date.format(pattern) : '';
}

/** "Tue, 5 Mar", in English whatever the language of the app. */
export const formatWeekdayDate = (value: DateValue) => formatEnglishDate(value, 'ddd, D MMM');

/** "March 5th 2024, 3:07 pm", without the time at midnight. */
export function dateCheker(value: DateValue): string | null {
  const date = dayjs(value || null);
  if (!date.isValid()) return null;
  const isMidnight = date.format('HH:mm:ss') === '00:00:00';
  return isMidnight ? formatLongDate(value) : date.format('MMMM Do YYYY, h:mm a');
}

/** "Mar 5th 2024, 3:07 pm", or nothing where the value is no date. */
export const formatShortDateTime = (value: DateValue) =>
  formatEnglishDate(value, 'MMM Do YYYY, h:mm a');

/** "3:07 pm, March 05, 2024"; at midnight the date alone, as "March 05 2024". */
export function formatTimeAndDate(value: DateValue): string {
  const isMidnight = formatEnglishDate(value, 'HH:mm:ss') === '00:00:00';
  const text = formatEnglishDate(value, isMidnight ? 'MMMM DD YYYY' : 'h:mm a, MMMM DD, YYYY');
  return text && isolateLtr(text);
}

/** A day alone is that day wherever the shopper is. Not every engine reads a blank before the time. */
function readDate(value: DateValue): Date {
  const text =
    typeof value === 'string' &&
    value.replace(/^\d{4}-\d\d-\d\d$/, '$& 00:00').replace(/^(\d{4}-\d\d-\d\d) /, '$1T');
  return new Date(text || (value ?? NaN));
}
