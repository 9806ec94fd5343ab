import type { Notifications } from './types';

export type { NotificationData } from './types';

/** A page is sent none. */
export const notifications: Notifications = {
  register: async () => undefined,
  hasPermission: async () => undefined,
  addTapListener: () => () => {},
  clearBadge() {},
};
