/** The browser’s back button changes the URL, which the navigation handles. */
export const backButton = {
  addListener: (_onBack: () => boolean) => () => {},
  press: () => window.history.back(),
  /** Browsers don’t allow a page to close itself. */
  leaveApp() {},
};
