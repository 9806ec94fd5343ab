import { leftToRight } from '#/core/format';

/** "17:45" as "5:45 PM"; whatever else it is given stays as it is. */
export function tConvert(time = ''): string {
  const [, hour, rest] = /^([01]\d|2[0-3])((?::[0-5]\d){1,2})$/.exec(time) ?? [];
  if (!hour) return time;
  return `${Number(hour) % 12 || 12}${rest} ${Number(hour) < 12 ? 'AM' : 'PM'}`;
}

/** "09:00-13:00" as "9:00 AM - 1:00 PM". A line may end after the dash, but not within a time. */
export const slotText = (slot: string) =>
  leftToRight(
    slot
      .split('-')
      .map((time) => tConvert(time.trim()).replace(' ', '\u00a0'))
      .join('\u00a0- '),
  );
