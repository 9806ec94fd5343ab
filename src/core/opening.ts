function moment() {
  let tell = () => {};
  const come = new Promise<void>((resolve) => {
    tell = resolve;
  });
  return [come, () => tell()] as const;
}

/** Resolves when the first screen is drawn, be it under the opening film. */
export const [shopIsOpen, tellShopIsOpen] = moment();

/** Resolves when the opening film is over and the shopper sees the shop. */
export const [shopIsShown, tellShopIsShown] = moment();
