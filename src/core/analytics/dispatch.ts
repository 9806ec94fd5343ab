import { logError } from '#/core/report';

import { recipients } from './recipients';
import type { AnalyticsEvent } from './types';

/** Passes an event on to its recipients. One that fails does not keep it from the others. */
export function Analytics_Events(event: AnalyticsEvent) {
  for (const tell of recipients[event.eventName] ?? []) {
    try {
      tell(event);
    } catch (error) {
      logError(error);
    }
  }
}
