interface Hermes {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }) => void;
}

let hasFailed = false;

/** After a fatal error, React Native discards all waiting tasks, and may not deliver any touches. */
export const hasFatalError = () => hasFailed;

/**
 * Reports uncaught errors and promise rejections, except in development, where they’re on screen. The app keeps
 * running, as in browsers: restarting or closing it could interrupt a payment, and would recur with the error.
 */
export function captureUncaughtErrors(report: (error: unknown) => void) {
  if (__DEV__) return;
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    report(error);
    if (isFatal) hasFailed = true;
  });

  const { HermesInternal: hermes } = globalThis as { HermesInternal?: Hermes };
  hermes?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => report(reason),
  });
}
