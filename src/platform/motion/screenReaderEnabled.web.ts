import { createObservable } from '#/platform/observable';

/** Browsers keep this to themselves; there the focus tells what is being read. */
export const screenReaderEnabled = createObservable(false);
