/** A phone has only one of this app. */
export const otherTabs = {
  tell(_key: string) {},
  watch: (_key: string, _onChange: () => void) => () => {},
};
