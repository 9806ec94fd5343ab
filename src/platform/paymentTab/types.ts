/** Opens payment pages in place of the website. */
export interface PaymentTab {
  /** The last payment page that the customer has returned from in this tab. */
  readonly returnedPageId?: string;
  /**
   * Call this before opening a payment page. Each has its own ID, because browsers copy the data of a tab when it’s
   * duplicated.
   */
  createPageId: () => string;
  /** Whether the website has started because the customer returned from a payment page. */
  isReturning: boolean;
  /** Call this once the browser’s forward button no longer leads to the payment page. */
  finishReturn: () => void;
  /** Leaves the website, which starts again when the customer returns, or if the payment page doesn’t load. */
  open: (url: string) => Promise<never>;
  /**
   * Runs a task that loads a page in an iframe. Otherwise, Firefox’s back button would skip the current screen,
   * because it would count as one that was never tapped. Resolves with "cancelled" if the customer goes back.
   */
  keepHistoryEntry: <Result>(loadPage: () => Promise<Result>) => Promise<Result | 'cancelled'>;
  /** The URL that the provider has returned to. Only known once. */
  takeReturnUrl: () => URL | undefined;
}
