interface Hermes {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }) => void;
}

/**
 * Reports uncaught errors and promise rejections, except in development, where they’re on screen. The app keeps
 * running, as in browsers: React Native’s default handler closes it, or leaves an empty page on Android.
 */
export function captureUncaughtErrors(report: (error: unknown) => void) {
  if (__DEV__) return;
  ErrorUtils.setGlobalHandler((error) => report(error));

  const { HermesInternal: hermes } = globalThis as { HermesInternal?: Hermes };
  hermes?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => report(reason),
  });
}
