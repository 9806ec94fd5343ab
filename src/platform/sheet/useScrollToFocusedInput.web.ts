/** Browsers bring a focused field into view themselves. */
export const useScrollToFocusedInput = () => undefined;
