/** Opens payment pages in place of the website. */
export interface PaymentTab {
  /** Identifies the browser tab, also after leaving the website. */
  id: string;
  /** Whether the website has started because the customer returned from a payment page. */
  isReturning: boolean;
  /** Leaves the website, which starts again when the customer returns, or if the payment page doesn’t load. */
  open: (url: string) => Promise<never>;
  /**
   * Runs a task that loads a page in an iframe. Otherwise, Firefox’s back button would skip the current screen,
   * because it would count as one that was never tapped.
   */
  keepHistoryEntry: <Result>(loadPage: () => Promise<Result>) => Promise<Result>;
  /** The query of the URL that the provider has returned to. Only known once. */
  takeResult: () => URLSearchParams | undefined;
}
