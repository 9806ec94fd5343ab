import { env } from '#/core/config/env';

/** Event tokens of the retailer’s account with the attribution service. */
export const attributionTokens: Partial<Record<string, string>> = Object.fromEntries(
  env.ATTRIBUTION_EVENTS.split(',').map((entry) => entry.split('=')),
);

/** Tokens for one use of an event, such as one type of click. Callers pass them as `EventToken`. */
export const eventTokens = {
  click: attributionTokens.click,
  callBackClick: attributionTokens.callBackClick,
  promotionClick: attributionTokens.Promotion_Clicks,
};
