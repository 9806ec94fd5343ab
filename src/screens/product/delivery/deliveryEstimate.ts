import { formatOrdinalDate, isolateLtr, parseDate, replaceVariables } from '#/core/format';
import type { DeliveryEstimate } from '#/core/records/catalogue';

const small = (html: string) => `<div style="font-size:12px;line-height:16px">${html}</div>`;

export const deliveryEstimateTexts = {
  orderWithin1: small(
    'Order within {processedOrderWithin} & get it by <b>{startDay}-{endDay}</b> working days ',
  ),
  order1: small(
    'Order {processedOrderWithin} & get it by <b>{startDay}-{endDay}</b> working days ',
  ),
  orderWithin2: small('Order within {processedOrderWithin} & get it by {processedDate}'),
  order2: small('Order {processedOrderWithin} & get it by {processedDate}'),
  orderToday1: small('Order today & get it by <b>{startDay}-{endDay}</b> working days'),
  orderToday2: small('Order today & get it by {processedDate}'),
  today: 'Today',
  tomorrow: 'Tomorrow',
  hrs: 'hrs',
  mins: 'mins',
};

type Texts = typeof deliveryEstimateTexts;

/** Fills the HTML templates from the settings with the estimate and the time left to order. */
export function formatDeliveryEstimate(
  { orderWithin, startDay, endDay, nextDeliveryDate }: DeliveryEstimate,
  texts: Texts,
  secondsLeft: number,
): string {
  const isDayRange = Boolean(startDay && endDay);
  if (!isDayRange && !nextDeliveryDate) return '';

  const [hours, minutes] = [Math.floor(secondsLeft / 3600), Math.floor(secondsLeft / 60) % 60];
  const [today, later, soon] = isDayRange
    ? ([texts.orderToday1, texts.order1, texts.orderWithin1] as const)
    : ([texts.orderToday2, texts.order2, texts.orderWithin2] as const);
  const isForToday = hours > 5;

  return replaceVariables(!orderWithin ? today : isForToday ? later : soon, {
    processedOrderWithin: isForToday
      ? texts.today
      : `${hours > 0 ? hours + texts.hrs : ''} ${minutes > 0 ? minutes + texts.mins : ''}`,
    startDay,
    endDay,
    processedDate: formatDay(nextDeliveryDate, texts),
  });
}

function formatDay(date: string | null, { tomorrow }: Texts) {
  const next = new Date();
  next.setDate(next.getDate() + 1);
  const isTomorrow = parseDate(date).toDateString() === next.toDateString();
  return isTomorrow ? tomorrow : isolateLtr(formatOrdinalDate(date));
}
