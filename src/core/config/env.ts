import type { RemoteConfig } from '#/core/records/remoteConfig';
import { store } from '#/core/store';
import { buildSettings, type BuildSettings } from '#/platform/buildSettings';

/** Endpoints, tokens and names of this build. */
export const env = buildSettings;

/** Returns the remote config value, or the build setting if it’s missing or empty. */
export function getRemoteSetting(
  remoteField: Exclude<keyof RemoteConfig, 'paymentMethodOrder' | 'pdpShareSettings'>,
  buildSetting: keyof BuildSettings,
): string {
  return store.getState().auth.remoteConfig?.[remoteField] || env[buildSetting];
}
