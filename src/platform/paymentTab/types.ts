/** Opens payment pages in place of the website. */
export interface PaymentTab {
  /** Identifies the browser tab, also after leaving the website. */
  id: string;
  /** Whether the website has started because the customer returned from a payment page. */
  isReturning: boolean;
  /**
   * Leaves the website. Resolves if the browser has kept the current page and the customer returns to it, or if
   * the payment page doesn’t load. Otherwise, the website starts again.
   */
  open: (url: string) => Promise<void>;
  /** The query of the URL that the provider has returned to. Only known once. */
  takeResult: () => URLSearchParams | undefined;
}
