/** Phones read codes by themselves. */
export function prepareReader() {}
