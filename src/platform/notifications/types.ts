/** The notification’s custom payload. */
export type NotificationData = Record<string, unknown>;

export interface Notifications {
  /**
   * Requests permission and returns the device’s push token. Returns null if permission is denied, undefined
   * if notifications aren’t supported.
   */
  register(): Promise<string | null | undefined>;

  /** Undefined if notifications aren’t supported. */
  hasPermission(): Promise<boolean | undefined>;

  /** Also called for the notification that launched the app. */
  addTapListener(onTap: (data: NotificationData) => void): () => void;

  /** Removes the app icon’s badge whenever the app is opened. */
  clearBadge(): void;
}
