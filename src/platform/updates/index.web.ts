/** A page is always the latest. */
export const keepUpToDate = () => {};

export const restart = async () => window.location.reload();
