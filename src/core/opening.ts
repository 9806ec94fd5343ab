let tell = () => {};

/** Resolves when the opening film is over and the shopper sees the shop. */
export const shopIsShown = new Promise<void>((resolve) => {
  tell = resolve;
});

export const tellShopIsShown = () => tell();
