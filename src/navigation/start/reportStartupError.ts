import { retryWithBackoff } from '#/core/wait';

/** Reports an error before the reporting code is loaded. */
export async function reportStartupError(error: unknown, extra?: object) {
  const { logError } = await retryWithBackoff(() => import('#/core/report'));
  logError(error, extra);
}
