/** Browsers scroll to focused inputs themselves. */
export const useScrollToFocusedInput = () => undefined;
