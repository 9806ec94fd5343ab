import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

import { toLatinDigits } from './input';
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

/** Formats a date in the app’s language. Returns an empty string for an invalid date. */
export function formatDate(
  value: DateValue,
  pattern: keyof typeof patterns | 'yyyy-mm-dd',
  language = 'en',
): string {
  const date = parseDate(value);
  if (Number.isNaN(date.getTime())) return '';
  if (pattern === 'yyyy-mm-dd') return dayjs(date).format('YYYY-MM-DD');

  const locale = language === 'ar' ? 'ar-AE-u-ca-gregory-nu-latn' : 'en-US';
  // iOS ignores `nu-latn` for Arabic, but dates should have the same digits as prices.
  const text = toLatinDigits(new Intl.DateTimeFormat(locale, patterns[pattern]).format(date));
  return pattern === 'weekday' ? text.toUpperCase() : text;
}

/** "March 5th 2024", always in English. */
export function formatLongDate(value: DateValue): string | null {
  const date = dayjs(value || null);
  return date.isValid() ? date.format('MMMM Do YYYY') : null;
}

/** "5th Mar 2024", always in English. */
export const formatOrdinalDate = (value: DateValue) => formatEnglishDate(value, 'Do MMM YYYY');

/** "05 March 2024", always in English. */
export const formatReviewDate = (value: DateValue) => formatEnglishDate(value, 'DD MMMM YYYY');

/** Always in English. Returns an empty string for an invalid date. */
export function formatEnglishDate(value: DateValue, pattern: string): string {
  const date = dayjs(value || null);
  return date.isValid() ? date.format(pattern) : '';
}

/** "Tue, 5 Mar", always in English. */
export const formatWeekdayDate = (value: DateValue) => formatEnglishDate(value, 'ddd, D MMM');

/** "March 5th 2024, 3:07 pm", without the time at midnight. */
export function dateCheker(value: DateValue): string | null {
  const date = dayjs(value || null);
  if (!date.isValid()) return null;
  const isMidnight = date.format('HH:mm:ss') === '00:00:00';
  return isMidnight ? formatLongDate(value) : date.format('MMMM Do YYYY, h:mm a');
}

/** "Mar 5th 2024, 3:07 pm". */
export const formatShortDateTime = (value: DateValue) =>
  formatEnglishDate(value, 'MMM Do YYYY, h:mm a');

/** "3:07 pm, March 05, 2024", or "March 05 2024" at midnight. */
export function formatTimeAndDate(value: DateValue): string {
  const isMidnight = formatEnglishDate(value, 'HH:mm:ss') === '00:00:00';
  const text = formatEnglishDate(value, isMidnight ? 'MMMM DD YYYY' : 'h:mm a, MMMM DD, YYYY');
  return text && isolateLtr(text);
}

/**
 * Parses date-only strings as local time, not UTC. Some engines require a "T" before the time. GraphQL
 * services may return milliseconds as text.
 */
export function parseDate(value: DateValue): Date {
  if (typeof value === 'string' && /^\d{12,}$/.test(value)) return new Date(Number(value));
  const text =
    typeof value === 'string' &&
    value.replace(/^\d{4}-\d\d-\d\d$/, '$& 00:00').replace(/^(\d{4}-\d\d-\d\d) /, '$1T');
  return new Date(text || (value ?? NaN));
}
