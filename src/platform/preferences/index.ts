/** iOS only. */
export const preferences = {
  set(_name: string, _value: string) {},
};
