/** For settings of which an empty one, or one of 0, counts as missing: the default stands there. */
export const fillEmptyWithDefaults = <Settings extends object>(
  defaults: Settings,
  settings: Settings,
): Settings => ({
  ...defaults,
  ...Object.fromEntries(Object.entries(settings).filter(([, value]) => value)),
});
