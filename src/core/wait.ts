export const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds);
  });

/** Waits for something, but no longer than told. */
export async function atMost(milliseconds: number, awaited: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeOut = new Promise((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  await Promise.race([awaited, timeOut]);
  clearTimeout(timer);
}

/** Tries what needs the connection until it works, or as often as told. */
export async function patiently<Result>(
  attempt: () => Promise<Result>,
  tries = Infinity,
  pause = 1000,
): Promise<Result> {
  try {
    return await attempt();
  } catch (error) {
    if (tries <= 1) throw error;
    await wait(pause);
    return patiently(attempt, tries - 1, Math.min(pause * 2, 60_000));
  }
}

/**
 * Waits until the device has nothing more urgent to do, where it can tell. On a page that always
 * moves that may be never, so the wait ends by itself.
 */
export const idle = () =>
  atMost(
    2000,
    new Promise<void>((resolve) => {
      (globalThis.requestIdleCallback ?? setTimeout)(() => resolve());
    }),
  );
