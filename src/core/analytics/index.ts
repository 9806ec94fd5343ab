import { productAnalytics } from '#/platform/productAnalytics';

export interface AnalyticsEvent {
  eventName: string;
  params: Record<string, unknown>;
  /** The attribution service's name for an event that has none of its own. */
  EventToken?: string;
}

/** Tells the outside services what happened. Never fails its caller. */
export function Analytics_Events({ eventName, params }: AnalyticsEvent) {
  productAnalytics.log(eventName, params);
}
