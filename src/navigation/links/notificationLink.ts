import { device } from '#/platform/device';
import type { NotificationData } from '#/platform/notifications';

/** Each service that sends notifications has a place of its own for the link. */
export function getNotificationLink({ smtPayload, payload, url }: NotificationData) {
  const { deeplink, smtDeeplink } = recordIn(smtPayload ?? payload);
  const link = (device.os === 'ios' && smtDeeplink) || deeplink || url;
  return typeof link === 'string' ? link : undefined;
}

/** Android delivers records as texts. */
const recordIn = (value: unknown): Record<string, unknown> =>
  (typeof value === 'string' ? JSON.parse(value) : value) ?? {};
