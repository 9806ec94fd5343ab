interface Hermes {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }) => void;
}

/** The default handler closes the app after a fatal error, so give the report time to be sent first. */
const UPLOAD_TIME_MS = 2000;

/** Reports uncaught errors and promise rejections, except in development, where they’re on screen. */
export function captureUncaughtErrors(report: (error: unknown) => void) {
  if (__DEV__) return;
  const defaultHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    report(error);
    setTimeout(() => defaultHandler(error, isFatal), isFatal ? UPLOAD_TIME_MS : 0);
  });

  const { HermesInternal: hermes } = globalThis as { HermesInternal?: Hermes };
  hermes?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => report(reason),
  });
}
