import Constants from 'expo-constants';

import type settings from '../../../settings.json';

export type BuildSettings = Readonly<typeof settings>;

/** Replaces the placeholders `{backend}` and `{website}` with the origins of the local backend. */
export function readBuildSettings(origins?: { backend: string; website: string }): BuildSettings {
  const settings = Constants.expoConfig?.extra?.settings as BuildSettings;
  const { backend, website } = origins ?? {
    backend: settings.BACKEND_URL,
    website: settings.BACKEND_URL,
  };
  return Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [
      name,
      value.replace('{backend}', backend).replace('{website}', website),
    ]),
  ) as BuildSettings;
}
