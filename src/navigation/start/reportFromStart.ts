import { patiently } from '#/core/wait';

/** Reports a failure from where the reports themselves are still to be loaded. */
export async function reportFromStart(error: unknown, extra?: object) {
  const { logError } = await patiently(() => import('#/core/report'));
  logError(error, extra);
}
