import { attribution } from '#/platform/attribution';

import { attributionTokens } from './tokens';
import type { AnalyticsEvent, EventParams } from './types';

/** Events without a token of their own use the caller’s `EventToken`. */
export function toAttribution({ eventName, params, EventToken }: AnalyticsEvent) {
  const parameters = toStringParams(params);
  attribution.track({
    token: attributionTokens[eventName] ?? EventToken,
    callbackParameters: parameters,
    partnerParameters: parameters,
    ...(eventName === 'Purchase' && getRevenue(params)),
  });
}

/** The transaction id is missing if the order details failed to load. */
const getRevenue = ({ value, currency, transaction_id: number }: EventParams) => ({
  revenue: { amount: Number(value), currency: String(currency) },
  ...(number !== undefined && { transactionId: String(number) }),
});

/** The attribution SDK only accepts strings. Items are sent as one array per field. */
function toStringParams(params: EventParams) {
  const strings: Record<string, string> = {};
  for (const [name, value] of Object.entries(params)) {
    if (Array.isArray(value)) Object.assign(strings, toFieldArrays(value));
    else if (value !== undefined && typeof value !== 'object') strings[name] = String(value);
  }
  return strings;
}

/** `[{ id: 1, price: 5 }, { id: 2 }]` becomes `{ id: '[1,2]', price: '[5]' }`. */
function toFieldArrays(records: object[]) {
  const fields: Record<string, unknown[]> = {};
  for (const [name, value] of records.flatMap((record) => Object.entries(record))) {
    if (value !== undefined) (fields[name] ??= []).push(value);
  }
  return Object.fromEntries(
    Object.entries(fields).map(([name, values]) => [name, JSON.stringify(values)]),
  );
}
