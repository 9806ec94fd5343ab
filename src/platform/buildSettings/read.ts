import Constants from 'expo-constants';

import type settings from '../../../settings.json';

export type BuildSettings = Readonly<typeof settings>;

/** The settings of this build; `{backend}` in them is where the local shop is reached. */
export function readBuildSettings(backend?: string): BuildSettings {
  const given = Constants.expoConfig?.extra?.settings as BuildSettings;
  return Object.fromEntries(
    Object.entries(given).map(([name, value]) => [
      name,
      value.replace('{backend}', backend ?? given.BACKEND_URL),
    ]),
  ) as BuildSettings;
}
