export const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds);
  });

/** Waits for a promise, up to a timeout. Resolves with its result, or undefined after the timeout. */
export async function waitAtMost<Result>(milliseconds: number, promise: Promise<Result>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), milliseconds);
  });
  try {
    return await Promise.race([promise, timeout]);
  } finally {
    clearTimeout(timer);
  }
}

/** Retries with exponential backoff, up to a minute between attempts. */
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

/** Has a timeout, because continuous animations can keep the device from ever becoming idle. */
export const waitUntilIdle = () =>
  waitAtMost(
    2000,
    new Promise<void>((resolve) => {
      (globalThis.requestIdleCallback ?? setTimeout)(() => resolve());
    }),
  );
