/** Days of the Gulf, as "YYYY-MM-DD": the shop's day does not end at midnight in London. */
export function dayAfter(start: Date | string, days: number): string {
  const time = typeof start === 'string' ? Date.parse(start) : start.getTime() + 4 * hour;
  return new Date(time + days * 24 * hour).toISOString().slice(0, 10);
}

const hour = 60 * 60 * 1000;

export const deliveryTimes = ['09:00-13:00', '13:00-17:00', '17:00-21:00'];
