import { retryWithBackoff } from '#/core/wait';

/** Reports a failure from where the reports themselves are still to be loaded. */
export async function reportStartupError(error: unknown, extra?: object) {
  const { logError } = await retryWithBackoff(() => import('#/core/report'));
  logError(error, extra);
}
