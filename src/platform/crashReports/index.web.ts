import { localReports } from './local';
import type { CrashReports } from './types';

export const crashReports: CrashReports = {
  ...localReports,

  start() {
    window.addEventListener('error', ({ error }) => localReports.capture(error));
    window.addEventListener('unhandledrejection', ({ reason }) => localReports.capture(reason));
  },
};

/** Browsers keep running after any error. */
export const hasFatalError = () => false;
