import { store } from '#/core/store';

/** Converts "17:45" to "5:45 PM". Returns other texts unchanged. */
export function tConvert(time = ''): string {
  const [, hour, rest] = /^([01]\d|2[0-3])((?::[0-5]\d){1,2})$/.exec(time) ?? [];
  if (!hour) return time;
  return `${Number(hour) % 12 || 12}${rest} ${Number(hour) < 12 ? 'AM' : 'PM'}`;
}

/** Localises "9 AM - 1 PM" for Arabic, isolated from the direction of the text around it. */
export const formatHours = (hours: string) =>
  store.getState().auth.language === 'ar'
    ? `\u2067${hours.replaceAll('AM', 'ص').replaceAll('PM', 'م')}\u2069`
    : hours;

/** Converts "09:00-13:00" to "9:00 AM - 1:00 PM", which can only wrap after the dash. */
export const formatTimeSlot = (slot: string) =>
  formatHours(
    slot
      .split('-')
      .map((time) => tConvert(time.trim()).replace(' ', '\u00a0'))
      .join('\u00a0- '),
  );
