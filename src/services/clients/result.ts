import { apiResponseLog } from '#/core/report';
import { HttpError } from '#/platform/http';

import { isTechnicalError } from './technicalErrors';

/** Actions never throw: they resolve with this result. */
export type ResultRecord<Data> =
  { success: true; data: Data; error: null } | { success: false; data: null; error: ActionError };

export interface ActionError {
  /** The service’s reason, written for customers; may be empty. */
  message: string;
  /** The service’s reason was a technical one, which isn’t shown. */
  isTechnical?: boolean;
  /** Only set by REST services. */
  status?: number;
  body?: unknown;
}

/**
 * Runs an action and returns its result. `onError` is called for unexpected errors, but not if the
 * service rejects the request.
 */
export async function toResult<Data>(
  action: () => Promise<Data>,
  onError?: (failure: unknown) => void,
): Promise<ResultRecord<Data>> {
  try {
    return { success: true, data: await action(), error: null };
  } catch (failure) {
    const message = getServiceMessage(failure);
    const isTechnical = isTechnicalError(message);
    if (isTechnical || !(failure instanceof RejectedError)) onError?.(failure);
    const details = isTechnical ? { message: '', isTechnical } : { message };
    return { success: false, data: null, error: { ...(failure as object), ...details } };
  }
}

/** For TanStack Query, which expects failed requests to throw. */
export async function unwrap<Data>(request: Promise<ResultRecord<Data>>) {
  const { data, success, error } = await request;
  if (data !== null && data !== undefined) return data;
  throw success || error.message
    ? new RejectedError(error?.message)
    : new Error('The request failed');
}

/** Retries queries with exponential backoff, for data that has no retry button. */
export const retryUnlessRejected = (_failureCount: number, failure: Error) =>
  !(failure instanceof RejectedError);

/** Empty for errors of the connection, the server or the app itself. */
export function getServiceMessage(failure: unknown): string {
  if (failure instanceof RejectedError || failure instanceof ServiceError) return failure.message;
  if (!(failure instanceof HttpError) || (failure.status ?? 500) >= 500) return '';
  const { message } = (failure.body ?? {}) as { message?: unknown };
  return typeof message === 'string' ? message : '';
}

/** Thrown if a service rejects a request. It’s passed to the caller without being logged. */
export class RejectedError extends Error {}

/** An error returned by a GraphQL service. */
export class ServiceError extends Error {}

export const logErrorAs =
  (operation: string, params: object = {}) =>
  (failure: unknown) =>
    apiResponseLog(operation, params, {}, failure);

/** For expected errors, such as a mistyped code. */
export const logInfoAs =
  (operation: string, params: object = {}) =>
  (failure: unknown) =>
    apiResponseLog(operation, params, failure as object);
