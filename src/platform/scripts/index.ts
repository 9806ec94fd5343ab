/** Resolves once all scripts of the app's page have run. Phones have a single script. */
export const scriptsHaveRun = Promise.resolve();
