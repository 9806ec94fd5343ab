/** A browser's button walks through the addresses by itself. */
export const backButton = {
  watch: (_onBack: () => boolean) => () => {},
  press: () => window.history.back(),
  /** A page cannot close itself. */
  leaveApp() {},
};
