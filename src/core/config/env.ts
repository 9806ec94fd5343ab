import type { RemoteConfig } from '#/core/records/remoteConfig';
import { store } from '#/core/store';
import { buildSettings, type BuildSettings } from '#/platform/buildSettings';

/** The addresses, tokens and names that this build was given. */
export const env = buildSettings;

/** A remote value, when there is one, takes the place of the build's. */
export function getRemoteSetting(
  remoteField: Exclude<keyof RemoteConfig, 'paymentMethodOrder' | 'pdpShareSettings'>,
  buildSetting: keyof BuildSettings,
): string {
  return store.getState().auth.remoteConfig?.[remoteField] || env[buildSetting];
}
