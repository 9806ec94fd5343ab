import type { Permission } from './index';

/** Browsers ask by themselves, and keep their settings to themselves. */
export const permissions = {
  async request(_permissions: Permission[]) {},
  hasSettings: false,
  async openSettings() {
    throw new Error('A browser has no settings to open');
  },
};
