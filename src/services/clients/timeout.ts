/**
 * In milliseconds. Photos take longer to upload, and not every platform has a timeout of its own.
 * Orders get more time, as they can be placed after the request has timed out.
 */
export function getTimeout(body?: object, operationName?: string): number {
  if (body instanceof FormData) return 300_000;
  return operationName?.startsWith('PLACE_') ? 120_000 : 30_000;
}
