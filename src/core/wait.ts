export const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds);
  });

/** Waits for something, but no longer than told. */
export async function waitAtMost(milliseconds: number, promise: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeOut = new Promise((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  await Promise.race([promise, timeOut]);
  clearTimeout(timer);
}

/** Tries what needs the connection until it works, or as often as told. */
export async function retryWithBackoff<Result>(
  attempt: () => Promise<Result>,
  maxAttempts = Infinity,
  delayMs = 1000,
): Promise<Result> {
  try {
    return await attempt();
  } catch (error) {
    if (maxAttempts <= 1) throw error;
    await wait(delayMs);
    return retryWithBackoff(attempt, maxAttempts - 1, Math.min(delayMs * 2, 60_000));
  }
}

/**
 * Waits until the device has nothing more urgent to do, where it can tell. On a page that always
 * moves that may be never, so the wait ends by itself.
 */
export const waitUntilIdle = () =>
  waitAtMost(
    2000,
    new Promise<void>((resolve) => {
      (globalThis.requestIdleCallback ?? setTimeout)(() => resolve());
    }),
  );
