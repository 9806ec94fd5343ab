import { RejectedError, ServiceError } from './result';
import { isTechnicalError } from './technicalErrors';
import { isUnauthorized } from './unauthorized';

/**
 * Services may reject the request for a list that has no entries. Use it to catch the errors of such a
 * query: it returns undefined for a rejection, and throws all others, also technical errors and an ended
 * session.
 */
export function ignoreEmptyListError(failure: unknown): undefined {
  const isRejected = failure instanceof RejectedError || failure instanceof ServiceError;
  if (!isRejected || isUnauthorized(failure)) throw failure;
  const hasNoEntries = /not found/i.test(failure.message);
  if (isTechnicalError(failure.message) && !hasNoEntries) throw failure;
}
