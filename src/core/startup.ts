/** A promise, and the function that resolves it. */
function createSignal() {
  let resolvePromise = () => {};
  const promise = new Promise<void>((resolve) => {
    resolvePromise = resolve;
  });
  return [promise, () => resolvePromise()] as const;
}

/** Resolves once the first screen has rendered, even if the splash video still covers it. */
export const [firstScreenRendered, markFirstScreenRendered] = createSignal();

/** Resolves once the splash video has ended and the first screen is visible. */
export const [splashFinished, markSplashFinished] = createSignal();
