/** What came with a notification, besides its words. */
export type NotificationData = Record<string, unknown>;

export interface Notifications {
  /**
   * Asks the shopper for permission and gives the address of this device: null after a refusal,
   * nothing where no notification could ever arrive.
   */
  register(): Promise<string | null | undefined>;

  /**
   * Whether the shopper allows notifications, without asking for it; nothing where none could ever
   * arrive.
   */
  hasPermission(): Promise<boolean | undefined>;

  /** Tells of every notification that is tapped, also of the one that started the app. */
  addTapListener(onTap: (data: NotificationData) => void): () => void;

  /** Takes the number off the app's icon each time that the shopper opens the app. */
  clearBadge(): void;
}
