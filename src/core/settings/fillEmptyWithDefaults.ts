/** Merges settings over defaults, treating empty strings and 0 as missing. */
export const fillEmptyWithDefaults = <Settings extends object>(
  defaults: Settings,
  settings: Settings,
): Settings => ({
  ...defaults,
  ...Object.fromEntries(Object.entries(settings).filter(([, value]) => value)),
});
