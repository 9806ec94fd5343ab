import { createObservable } from '#/platform/observable';

/** Browsers can’t detect screen readers. */
export const screenReaderEnabled = createObservable(false);
