import { store } from '#/core/store';

/** "17:45" as "5:45 PM"; whatever else it is given stays as it is. */
export function tConvert(time = ''): string {
  const [, hour, rest] = /^([01]\d|2[0-3])((?::[0-5]\d){1,2})$/.exec(time) ?? [];
  if (!hour) return time;
  return `${Number(hour) % 12 || 12}${rest} ${Number(hour) < 12 ? 'AM' : 'PM'}`;
}

/** "9 AM - 1 PM" as Arabic writes it; it stays in one piece within a sentence. */
export const formatHours = (hours: string) =>
  store.getState().auth.language === 'ar'
    ? `\u2067${hours.replaceAll('AM', 'ص').replaceAll('PM', 'م')}\u2069`
    : hours;

/** "09:00-13:00" as "9:00 AM - 1:00 PM". A line may end after the dash, but not within a time. */
export const formatTimeSlot = (slot: string) =>
  formatHours(
    slot
      .split('-')
      .map((time) => tConvert(time.trim()).replace(' ', '\u00a0'))
      .join('\u00a0- '),
  );
