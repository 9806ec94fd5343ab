/** Browsers only. */
export const runDeferredScripts = async () => {};
