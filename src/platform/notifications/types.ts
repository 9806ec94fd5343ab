/** What came with a notification, besides its words. */
export type NotificationData = Record<string, unknown>;

export interface Notifications {
  /** Asks the shopper for permission. Null after a refusal; fails where none could ever arrive. */
  register(): Promise<string | null>;

  /** Tells of every notification that is tapped, also of the one that started the app. */
  watchTaps(onTap: (data: NotificationData) => void): () => void;
}
