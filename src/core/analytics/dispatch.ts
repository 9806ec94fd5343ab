import { productAnalytics } from '#/platform/productAnalytics';

import type { AnalyticsEvent } from './types';

export function Analytics_Events({ eventName, params }: AnalyticsEvent) {
  productAnalytics.log(eventName, params);
}
