function moment() {
  let tell = () => {};
  const come = new Promise<void>((resolve) => {
    tell = resolve;
  });
  return [come, () => tell()] as const;
}

/** Resolves when the first screen is drawn, be it under the opening film. */
export const [firstScreenRendered, markFirstScreenRendered] = moment();

/** Resolves when the opening film is over and the shopper sees the shop. */
export const [splashFinished, markSplashFinished] = moment();
