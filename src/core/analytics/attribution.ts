import { attribution } from '#/platform/attribution';

import { attributionTokens } from './tokens';
import type { AnalyticsEvent, EventParams } from './types';

/** An event without a token of its own goes by that of its caller. */
export function toAttribution({ eventName, params, EventToken }: AnalyticsEvent) {
  const parameters = asTexts(params);
  attribution.track({
    token: attributionTokens[eventName] ?? EventToken,
    callbackParameters: parameters,
    partnerParameters: parameters,
    ...(eventName === 'Purchase' && earned(params)),
  });
}

/** An order whose details did not come has no number yet. */
const earned = ({ value, currency, transaction_id: number }: EventParams) => ({
  revenue: { amount: Number(value), currency: String(currency) },
  ...(number !== undefined && { transactionId: String(number) }),
});

/** The service takes texts alone. Of a list it gets one text for each field of its records. */
function asTexts(params: EventParams) {
  const texts: Record<string, string> = {};
  for (const [name, value] of Object.entries(params)) {
    if (Array.isArray(value)) Object.assign(texts, fieldsOf(value));
    else if (value !== undefined && typeof value !== 'object') texts[name] = String(value);
  }
  return texts;
}

/** [{ id: 1, price: 5 }, { id: 2 }] gives { id: '[1,2]', price: '[5]' }. */
function fieldsOf(records: object[]) {
  const fields: Record<string, unknown[]> = {};
  for (const [name, value] of records.flatMap((record) => Object.entries(record))) {
    if (value !== undefined) (fields[name] ??= []).push(value);
  }
  return Object.fromEntries(
    Object.entries(fields).map(([name, values]) => [name, JSON.stringify(values)]),
  );
}
