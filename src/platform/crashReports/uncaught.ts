import { restart } from '#/platform/updates';

interface Hermes {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }) => void;
}

/** Expo only repairs failed launches within this time. */
const LAUNCH_MS = 10_000;

/** Enough to send the report of a fatal error. */
const REPORT_MS = 2000;

/**
 * Reports uncaught errors and promise rejections, except in development, where they’re on screen. Fatal errors
 * restart the app: React Native discards all waiting tasks, and may not deliver any touches afterwards.
 */
export function captureUncaughtErrors(report: (error: unknown) => void) {
  if (__DEV__) return;
  const launchedAt = Date.now();
  const failLaunch = ErrorUtils.getGlobalHandler();
  const recover = (error: unknown) =>
    Date.now() - launchedAt < LAUNCH_MS ? failLaunch(error, true) : void restart();
  let recovery: ReturnType<typeof setTimeout> | undefined;
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    report(error);
    if (isFatal) recovery ??= setTimeout(() => recover(error), REPORT_MS);
  });

  const { HermesInternal: hermes } = globalThis as { HermesInternal?: Hermes };
  hermes?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => report(reason),
  });
}
