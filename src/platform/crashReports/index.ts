import type * as Sdk from '@sentry/react-native';

import { buildSettings } from '#/platform/buildSettings';

import { localReports } from './local';
import type { CrashReports } from './types';
import { captureUncaughtErrors } from './uncaught';

export { hasFatalError } from './uncaught';

let sdk: Promise<typeof Sdk> | undefined;

async function load() {
  const loaded = await import('@sentry/react-native');
  // The SDK reports uncaught errors, then calls the previous handler.
  captureUncaughtErrors(() => {});
  loaded.init({
    dsn: buildSettings.DSN,
    environment: buildSettings.CRASH_REPORT_ENVIRONMENT,
    maxBreadcrumbs: 5,
    tracesSampleRate: 1,
  });
  return loaded;
}

function withSdk(use: (loaded: typeof Sdk) => void) {
  sdk ??= load();
  sdk.then(use).catch(() => {});
}

const hostedReports: CrashReports = {
  start: () => withSdk(() => {}),
  setUser: (user) => withSdk((loaded) => loaded.setUser(user)),
  capture: (error, { extra, tags } = {}) =>
    withSdk((loaded) => loaded.captureException(error, { extra: { ...extra }, tags })),
};

export const crashReports: CrashReports = buildSettings.DSN
  ? hostedReports
  : { ...localReports, start: () => captureUncaughtErrors(localReports.capture) };
