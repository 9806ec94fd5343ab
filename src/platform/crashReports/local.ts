import { buildSettings } from '#/platform/buildSettings';
import { queueRecord } from '#/platform/collector';

import type { CrashReports, CrashUser } from './types';

let user: CrashUser | null = null;

/** Reports to the retailer’s own collector. */
export const localReports: CrashReports = {
  start() {},

  setUser(newUser) {
    user = newUser;
  },

  capture(error, context) {
    const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
    const environment = buildSettings.CRASH_REPORT_ENVIRONMENT;
    queueRecord('crash', { name, message, stack, environment, user, ...context });
  },
};
