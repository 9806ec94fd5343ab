/** Browsers only. */
export const otherTabs = {
  notify(_key: string) {},
  subscribe: (_key: string, _onChange: () => void) => () => {},
};
