interface Hermes {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }) => void;
}

/** The app ends with a fatal failure: what is told of it needs a moment to go out. */
const TIME_TO_TELL_MS = 2000;

/** Tells of every failure that nobody caught. During development the phone shows them itself. */
export function captureUncaughtErrors(report: (error: unknown) => void) {
  if (__DEV__) return;
  const goOn = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    report(error);
    setTimeout(() => goOn(error, isFatal), isFatal ? TIME_TO_TELL_MS : 0);
  });

  const { HermesInternal: hermes } = globalThis as { HermesInternal?: Hermes };
  hermes?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => report(reason),
  });
}
