/** A phone has only one of this app. */
export const otherTabs = {
  notify(_key: string) {},
  watch: (_key: string, _onChange: () => void) => () => {},
};
