import type { Notifications } from './types';

export type { NotificationData } from './types';

/** Push notifications aren’t supported in browsers. */
export const notifications: Notifications = {
  register: async () => undefined,
  hasPermission: async () => undefined,
  addTapListener: () => () => {},
  clearBadge() {},
};
