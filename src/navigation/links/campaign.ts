import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_LOG_CAMPAIGN } from '#/core/constants/events';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';

import type { DeepLink } from './linkTarget';

const fields = ['utm_source', 'utm_medium', 'utm_campaign', 'utm_id', 'utm_term'];

/** Tells which campaign a link belongs to; what is bought next counts for it. */
export function trackCampaign(
  { urlKey, address }: DeepLink,
  { target, isPushNotification }: { target?: string; isPushNotification: boolean },
) {
  const [, gclid] = urlKey.split('gclid=');
  const told = fields.map((field) => [field, String(address.query[field] ?? '')] as const);
  const { utm_source, utm_campaign, utm_id } = Object.fromEntries(told);
  const isCampaign = Boolean(utm_source || utm_campaign || utm_id);

  if (isCampaign) {
    Analytics_Events({ eventName: EVENT_NAME_LOG_CAMPAIGN, params: Object.fromEntries(told) });
  }
  if (target !== 'PDP' && target !== 'PLP') return;
  store.dispatch(
    setCartAnalyticsData({
      ...(gclid && { gclid }),
      ...(isCampaign && Object.fromEntries(told.filter(([, value]) => value))),
      source: isPushNotification ? 'Push notification' : 'Direct',
      target,
    }),
  );
}
