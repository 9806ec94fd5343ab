import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_LOG_CAMPAIGN } from '#/core/constants/events';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';

import type { DeepLink } from './linkTarget';

const utmFields = ['utm_source', 'utm_medium', 'utm_campaign', 'utm_id', 'utm_term'];

/** Reports the campaign of a link, and attributes later purchases to it. */
export function trackCampaign(
  { urlKey, address }: DeepLink,
  { target, isPushNotification }: { target?: string; isPushNotification: boolean },
) {
  const [, gclid] = urlKey.split('gclid=');
  const utmParams = utmFields.map((field) => [field, String(address.query[field] ?? '')] as const);
  const { utm_source, utm_campaign, utm_id } = Object.fromEntries(utmParams);
  const isCampaign = Boolean(utm_source || utm_campaign || utm_id);

  if (isCampaign) {
    Analytics_Events({ eventName: EVENT_NAME_LOG_CAMPAIGN, params: Object.fromEntries(utmParams) });
  }
  if (target !== 'PDP' && target !== 'PLP') return;
  store.dispatch(
    setCartAnalyticsData({
      ...(gclid && { gclid }),
      ...(isCampaign && Object.fromEntries(utmParams.filter(([, value]) => value))),
      source: isPushNotification ? 'Push notification' : 'Direct',
      target,
    }),
  );
}
