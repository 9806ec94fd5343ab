/** In milliseconds. */
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** A date in Gulf Standard Time (UTC+4), as YYYY-MM-DD. */
export function addDays(start: Date | string, days: number): string {
  const time = typeof start === 'string' ? Date.parse(start) : start.getTime() + 4 * HOUR;
  return new Date(time + days * DAY).toISOString().slice(0, 10);
}
