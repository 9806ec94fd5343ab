import { apiResponseLog } from '#/core/report';
import { HttpError } from '#/platform/http';

import { isTechnicalError } from './technicalErrors';

/** What every action resolves with: none throws. */
export type ResultRecord<Data> =
  { success: true; data: Data; error: null } | { success: false; data: null; error: ActionError };

export interface ActionError {
  /** Why the service refuses, in its own words for shoppers; may be empty. */
  message: string;
  /** It has answered, but with a fault of its own: what was asked may be done or not. */
  isTechnical?: boolean;
  /** Told by services with plain paths. */
  status?: number;
  body?: unknown;
}

/**
 * Runs what an action does and tells how it went. `report` says what a failure sets off besides:
 *
 *   resultOf(work, reported('VIEW_CART', { cartToken }))
 *   resultOf(work, noted('VERIFY_OTP'))
 *   resultOf(work, logError)
 *   resultOf(work)
 */
export async function toResult<Data>(
  work: () => Promise<Data>,
  onError?: (failure: unknown) => void,
): Promise<ResultRecord<Data>> {
  try {
    return { success: true, data: await work(), error: null };
  } catch (failure) {
    const said = wordsOf(failure);
    const hasFailed = isTechnicalError(said);
    if (hasFailed || !(failure instanceof RejectedError)) onError?.(failure);
    const words = hasFailed ? { message: '', isTechnical: true } : { message: said };
    return { success: false, data: null, error: { ...(failure as object), ...words } };
  }
}

/** What the service said. Failures of the connection and of the app itself say nothing. */
function wordsOf(failure: unknown): string {
  if (failure instanceof RejectedError || failure instanceof ServiceError) return failure.message;
  if (!(failure instanceof HttpError) || (failure.status ?? 500) >= 500) return '';
  const { message } = (failure.body ?? {}) as { message?: unknown };
  return typeof message === 'string' ? message : '';
}

/** Thrown when a service answers, but not with what was asked: only the caller hears of it. */
export class RejectedError extends Error {}

/** What a GraphQL service has against a request. */
export class ServiceError extends Error {}

/** Reports a failure under the name of the call. */
export const logErrorAs =
  (operation: string, params: object = {}) =>
  (failure: unknown) =>
    apiResponseLog(operation, params, {}, failure);

/** Leaves a line for debugging and no more: a mistyped code is no fault of the app. */
export const logInfoAs =
  (operation: string, params: object = {}) =>
  (failure: unknown) =>
    apiResponseLog(operation, params, failure as object);
