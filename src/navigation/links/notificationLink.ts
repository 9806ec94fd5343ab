import { device } from '#/platform/device';
import type { NotificationData } from '#/platform/notifications';

/** Each notification service puts the link in a different field. */
export function getNotificationLink({ smtPayload, payload, url }: NotificationData) {
  const { deeplink, smtDeeplink } = parseRecord(smtPayload ?? payload);
  const link = (device.os === 'ios' && smtDeeplink) || deeplink || url;
  return typeof link === 'string' ? link : undefined;
}

/** Android delivers records as JSON strings. */
const parseRecord = (value: unknown): Record<string, unknown> =>
  (typeof value === 'string' ? JSON.parse(value) : value) ?? {};
