import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

import localSettings from '../settings.json';

type Settings = Record<string, string>;

/** Fails release builds that would use the local backend, or whose native project is outdated. */
const withReleaseSettings: ConfigPlugin<{ isRelease: boolean }> = (config, { isRelease }) => {
  const settings: Settings = config.extra?.settings;
  if (isRelease) {
    rejectInvalidSettings(settings);
    rejectOutdatedProject(settings);
  }
  return (['ios', 'android'] as const).reduce(
    (currentConfig, platform) =>
      withDangerousMod(currentConfig, [
        platform,
        (modConfig) => {
          const { platformProjectRoot } = modConfig.modRequest;
          writeFileSync(join(platformProjectRoot, SETTINGS_FILE), JSON.stringify(settings));
          return modConfig;
        },
      ]),
    config,
  );
};

/** Records the settings in the generated project, to detect changes. */
const SETTINGS_FILE = 'settings.json';

/** Settings whose value may be the same as for the local backend. */
const sharedWithLocalBackend = ['BUILD_NUMBER', 'CRASH_REPORT_ENVIRONMENT', 'env'];

/** Settings that may be empty. */
const optional = [
  'BACKEND_URL',
  'CARD_PROVIDER_URL',
  'CHECKOUT_PAYMENT_BH_PUBLIC_KEY',
  'CHECKOUT_PAYMENT_PUBLIC_KEY',
  'IDENTITY_URL',
  'SOCIAL_SDK_APP_ID',
  'UPDATES_URL',
];

/** Settings that are only required if another one is set. */
const requiredBy = { UPDATES_CERTIFICATE: 'UPDATES_URL', CRASH_REPORT_PROJECT: 'DSN' };

function rejectInvalidSettings(settings: Settings) {
  const names = Object.keys(localSettings).filter((name) => !sharedWithLocalBackend.includes(name));
  const missing = names.filter((name) => isMissing(settings, name));
  const unterminated = names.filter(
    (name) => !missing.includes(name) && lacksSlash(settings, name),
  );
  const problems = [
    ...(missing.length > 0 ? [`lacks what a release needs: ${missing.join(', ')}`] : []),
    ...(unterminated.length > 0
      ? [`has URLs without a final slash: ${unterminated.join(', ')}`]
      : []),
    ...(/^[1-9]\d*$/.test(settings.BUILD_NUMBER ?? '')
      ? []
      : ['has a BUILD_NUMBER that isn’t a positive whole number']),
    ...(sharesHost(settings) ? ['has a TRACKING_URL on the domain of another service'] : []),
  ];
  if (problems.length === 0) return;
  throw new Error(`settings.release.json ${problems.join(', and ')} (docs/releasing.md)`);
}

/** Paths are appended to these URLs, and links are compared with them. */
const lacksSlash = (settings: Settings, name: string) =>
  !!(localSettings as Settings)[name]?.endsWith('/') &&
  !!settings[name] &&
  !settings[name].endsWith('/');

function isMissing(settings: Settings, name: string) {
  const value = settings[name];
  const localValue = (localSettings as Settings)[name] ?? '';
  if (value) {
    const isUrl = /^\{\w+\}/.test(localValue);
    return isUrl ? !isHttpsUrl(value) : value === localValue;
  }
  const dependent = requiredBy[name as keyof typeof requiredBy];
  return dependent ? !!settings[dependent] : localValue !== '' && !optional.includes(name);
}

const isHttpsUrl = (value: string) => value.startsWith('https://') && URL.canParse(value);

/** iOS blocks the tracking host without consent, so no other service can use the same host. */
function sharesHost({ TRACKING_URL = '', ...others }: Settings) {
  const getHost = (value: string) => /^https:\/\/[^/:]+/.exec(value)?.[0];
  return Object.values(others).some((value) => getHost(value) === (getHost(TRACKING_URL) ?? ''));
}

/** Xcode and Gradle use the generated project, which contains the settings of its last prebuild. */
function rejectOutdatedProject(settings: Settings) {
  const [, , command, ...options] = process.argv;
  if (command !== 'export:embed') return;
  const platform = options[options.indexOf('--platform') + 1] ?? '';
  const settingsFile = join(platform, SETTINGS_FILE);
  if (existsSync(settingsFile) && readFileSync(settingsFile, 'utf8') === JSON.stringify(settings))
    return;
  throw new Error(`${platform}/ was generated with other settings: npx expo prebuild --clean`);
}

export default withReleaseSettings;
