/** Browsers bring a focused field into view themselves. */
export const useFieldInView = () => undefined;
