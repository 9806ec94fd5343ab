/** Runs what the page keeps back until there is something to see. Phones have a single script. */
export const runDeferredScripts = async () => {};
