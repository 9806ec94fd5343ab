import { logError } from '#/core/report';

import { type EventName, events } from './events';
import type { AnalyticsEvent, EventDestination } from './types';

/** Sends an event to its destinations. If one fails, the others still receive it. */
export function Analytics_Events(event: AnalyticsEvent<EventName>) {
  // Event names from the content service may be unknown.
  const destinations: EventDestination[] = events[event.eventName] ?? [];
  for (const send of destinations) {
    try {
      send(event);
    } catch (error) {
      logError(error);
    }
  }
}
