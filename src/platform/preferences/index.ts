/** Only iOS keeps a table of an app's settings. */
export const preferences = {
  set(_name: string, _value: string) {},
};
