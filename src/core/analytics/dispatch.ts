import { logError } from '#/core/report';

import { type EventName, events } from './events';
import type { AnalyticsEvent, EventDestination } from './types';

/** Passes an event on to its recipients. One that fails does not keep it from the others. */
export function Analytics_Events(event: AnalyticsEvent<EventName>) {
  // Editors may name an event that nobody wants to hear of.
  const recipients: EventDestination[] = events[event.eventName] ?? [];
  for (const tell of recipients) {
    try {
      tell(event);
    } catch (error) {
      logError(error);
    }
  }
}
