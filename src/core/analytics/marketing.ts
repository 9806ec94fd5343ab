/*
 * Adapts analytics events to calls of the marketing service. `toMarketing` builds a destination
 * from an optional event name and a params mapper, and the `with...` mappers add or select the
 * fields to send. They build new objects, so the event's own params stay unchanged.
 */
import { prependHttpsIfNotExists } from '#/core/links';
import { marketing } from '#/platform/marketing';

import type { AnalyticsEvent, EventParams, ParamsMapper } from './types';

/** `name` is the event’s name in the marketing service, if it differs. */
export const toMarketing =
  (name?: string, mapParams: ParamsMapper = (params) => params) =>
  ({ eventName, params }: AnalyticsEvent) =>
    marketing.track(name ?? eventName, mapParams(params));

export const toMarketingWithLabel = ({ eventName, params }: AnalyticsEvent) =>
  marketing.track(eventName, params, eventName);

/** Delayed, so that the sign-out event is still attributed to the customer. */
export const clearIdentity = () => void setTimeout(marketing.logoutAndClearIdentity, 500);

export const withProduct = (params: EventParams) => {
  // Just the first item is described. Without items, the product fields are undefined.
  const item = params.items?.[0] ?? {};
  // Missing levels stay as empty parts, so each level keeps its position: 'Home' alone gives 'Home
  // >  > '.
  const categories = [item.item_category, item.item_category2, item.item_category3];
  return {
    ...params,
    'Product Name': item.item_name,
    Category: categories.map((category) => category ?? '').join(' > '),
    Price: item.price,
    PrId: item.item_id,
    Currency: params.currency,
  };
};

/**
 * Without an image an empty string is sent, rather than a prefix with nothing behind it.
 */
export const withImage: ParamsMapper = (params) => ({
  ...withProduct(params),
  'Product Image': params.image ? prependHttpsIfNotExists(String(params.image)) : '',
});

export const withOrder: ParamsMapper = (params) => ({
  ...params,
  'Cart value': params.value,
  'Transaction Id': params.transaction_id,
  Currency: params.currency,
  'Item count': params.items?.length ?? 0,
});

export const withSearchTermOnly: ParamsMapper = ({ search_term }) => ({ term: search_term });
