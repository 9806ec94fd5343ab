import Constants from 'expo-constants';

import type settings from '../../../settings.json';

export type BuildSettings = Readonly<typeof settings>;

/** Replaces the placeholder `{backend}` with the URL of the local backend. */
export function readBuildSettings(backend?: string): BuildSettings {
  const settings = Constants.expoConfig?.extra?.settings as BuildSettings;
  return Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [
      name,
      value.replace('{backend}', backend ?? settings.BACKEND_URL),
    ]),
  ) as BuildSettings;
}
