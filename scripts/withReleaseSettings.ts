import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

import local from '../settings.json';

type Settings = Record<string, string>;

/** A release that would talk to the local shop is not built. */
const withReleaseSettings: ConfigPlugin = (config) => {
  const settings: Settings = config.extra?.settings;
  if (process.env.NODE_ENV === 'production' && !process.env.LOCAL_SHOP) {
    refuseLocal(settings);
    refuseOldProject(settings);
  }
  return (['ios', 'android'] as const).reduce(
    (changed, platform) =>
      withDangerousMod(changed, [
        platform,
        (project) => {
          const { platformProjectRoot } = project.modRequest;
          writeFileSync(join(platformProjectRoot, KEPT), JSON.stringify(settings));
          return project;
        },
      ]),
    config,
  );
};

/** A generated project tells with which settings it was. */
const KEPT = 'settings.json';

/** What a release may have in common with the local shop. */
const common = ['BUILD_NUMBER', 'CRASH_REPORT_ENVIRONMENT', 'env'];

/** What it can do without: an empty text says so. */
const optional = ['BACKEND_URL', 'SOCIAL_SDK_APP_ID', 'UPDATES_URL'];

/** What is needed because of another setting. */
const together = { UPDATES_CERTIFICATE: 'UPDATES_URL', CRASH_REPORT_PROJECT: 'DSN' };

function refuseLocal(settings: Settings) {
  const names = Object.keys(local).filter(
    (name) => !common.includes(name) && lacks(settings, name),
  );
  if (names.length === 0) return;
  throw new Error(
    `settings.release.json lacks what a release needs (docs/phone.md): ${names.join(', ')}`,
  );
}

function lacks(settings: Settings, name: string) {
  const value = settings[name];
  const localValue = (local as Settings)[name] ?? '';
  if (name === 'TRACKING_URL' && sharesHost(settings)) return true;
  if (value) {
    const isAddress = localValue.includes('{backend}');
    return isAddress ? !value.startsWith('https://') : value === localValue;
  }
  const reason = together[name as keyof typeof together];
  return reason ? !!settings[reason] : localValue !== '' && !optional.includes(name);
}

/** iPhones cut the host of adverts off for whoever refuses them: nothing else can be there. */
function sharesHost({ TRACKING_URL = '', ...others }: Settings) {
  const hostOf = (value: string) => /^https:\/\/[^/:]+/.exec(value)?.[0];
  return Object.values(others).some((value) => hostOf(value) === (hostOf(TRACKING_URL) ?? ''));
}

/** Xcode and Gradle build from a project that was generated earlier, with the settings of then. */
function refuseOldProject(settings: Settings) {
  const [, , command, ...options] = process.argv;
  if (command !== 'export:embed') return;
  const platform = options[options.indexOf('--platform') + 1] ?? '';
  const kept = join(platform, KEPT);
  if (existsSync(kept) && readFileSync(kept, 'utf8') === JSON.stringify(settings)) return;
  throw new Error(
    `${platform}/ was generated with other settings: NODE_ENV=production npx expo prebuild --clean`,
  );
}

export default withReleaseSettings;
