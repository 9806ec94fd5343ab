/** Resolves once all scripts that belong to the app's page have run: on phones there is one. */
export const scriptsHaveRun = Promise.resolve();
