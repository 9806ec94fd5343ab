import { env } from '#/core/config/env';

/** What the retailer's account at the attribution service calls each event. */
export const attributionTokens: Partial<Record<string, string>> = Object.fromEntries(
  env.ATTRIBUTION_EVENTS.split(',').map((entry) => entry.split('=')),
);

/**
 * What it calls single purposes of an event, such as one kind of click. Callers pass them as
 * `EventToken`.
 */
export const eventTokens = {
  click: attributionTokens.click,
  callBackClick: attributionTokens.callBackClick,
  promotionClick: attributionTokens.Promotion_Clicks,
};
