import type { Permission } from './index';

/** Browsers request permissions automatically, and pages can’t open their settings. */
export const permissions = {
  async request(_permissions: Permission[]) {},
  hasSettings: false,
  async openSettings() {
    throw new Error('Browser settings cannot be opened');
  },
};
