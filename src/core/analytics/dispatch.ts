import { logError } from '#/core/report';

import { recipients } from './recipients';
import type { AnalyticsEvent } from './types';

/** Tells everyone who is to hear of an event. One who fails keeps it from no other. */
export function Analytics_Events(event: AnalyticsEvent) {
  for (const tell of recipients[event.eventName] ?? []) {
    try {
      tell(event);
    } catch (error) {
      logError(error);
    }
  }
}
