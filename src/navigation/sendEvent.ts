import { logError } from '#/core/report';

/** Tells what happened. The analytics are loaded with the first event, not with the first screen. */
export function sendEvent(eventName: string, params: Record<string, unknown>) {
  import('#/core/analytics')
    .then(({ Analytics_Events }) => Analytics_Events({ eventName, params }))
    .catch(logError);
}
