/*
 * Adapts analytics events to the product analytics service, either as one of its standard events
 * or under their own name. By default the params pass through `withoutExcludedParams`, which
 * removes one set of names from the event and another from each item. A destination with its own
 * mapper sends what that mapper returns.
 */
import { type StandardEvent, productAnalytics } from '#/platform/productAnalytics';

import type { AnalyticsEvent, EventParams, ParamsMapper } from './types';

/** Logs one of the service’s standard events. */
export const toAnalytics =
  (event: StandardEvent, mapParams: ParamsMapper = withoutExcludedParams) =>
  ({ params }: AnalyticsEvent) =>
    productAnalytics.logStandardEvent(event, mapParams(params));

export const toAnalyticsAsCustomEvent = ({ eventName, params }: AnalyticsEvent) =>
  productAnalytics.log(eventName, withoutExcludedParams(params));

/**
 * Skips both exclusion lists, so the params are sent just as the event holds them.
 */
export const toAnalyticsUnfiltered = ({ eventName, params }: AnalyticsEvent) =>
  productAnalytics.log(eventName, params);

/**
 * `image` is on the exclusion list for items but not on the one for events, so it is overwritten
 * here.
 */
export const withoutImage: ParamsMapper = (params) =>
  withoutExcludedParams({ ...params, image: undefined });

export const withSearchTerm: ParamsMapper = ({ search_term }) => ({ search_term });

/**
 * The exclusion lists aren't applied to this result, which is why `term` is kept here.
 */
export const withCampaign: ParamsMapper = (link) => ({
  aclid: link.utm_id ?? '',
  medium: link.utm_medium ?? '',
  term: link.utm_term ?? '',
  cp1: link.utm_cp1 ?? '',
  campaign: link.utm_campaign ?? '',
  content: link.utm_content ?? '',
  source: link.utm_source ?? '',
});

/** Left out for product analytics: personal data, and params that only other services use. */
const excludedParams = toNameSet(`
  COUNTRY DOB EMAIL FIRSTNAME GENDER ISSOCIALLOGIN LANGUAGE LASTNAME MOBILE PLATFORM
  SOCIALPLATFORM SOCIAL_PLATFORM SOURCE
  Coupon_code Coupon_code_applied Payment_mode amount coupon_discount discount
  discounted_cart_total index is_coupon item_count results shipping_city shipping_country
  shipping_region term total_amount_new
`);

/**
 * Names are matched exactly, including case. `currency`, for example, is removed from items but
 * stays on the event.
 */
const excludedItemParams = toNameSet(`
  amount color colorfamily country currency delivery_day dimensions_b dimensions_h dimensions_l
  disc_percent discounted_price image is_coupon is_in_stock item_name_arabic item_prid language
  made_in material prid producturl prqt prqty quantity split_payment url warranty zerointerest
`);

/**
 * Has to be a function declaration: the sets above call it while the module loads, when a `const`
 * wouldn't be initialised yet.
 */
function toNameSet(text: string) {
  return new Set(text.trim().split(/\s+/));
}

function withoutExcludedParams({ items, ...params }: EventParams) {
  // `items` is added just when the event has it, so other events don't gain an empty key.
  return {
    ...without(excludedParams, params),
    ...(items && { items: items.map((item) => without(excludedItemParams, item)) }),
  };
}

const without = (fields: Set<string>, record: object) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !fields.has(name)));
