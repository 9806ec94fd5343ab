/** Opens payment pages in place of the website. */
export interface PaymentTab {
  /** Leaves the website, which starts again when the customer returns, or if the payment page doesn’t load. */
  open: (url: string, paymentId?: string) => Promise<never>;
  /** Set if the website has started because the customer returned from a payment page. */
  readonly paymentReturn?: PaymentReturn;
  /** Call this once the payment is settled. Until then, a reload starts with the same `paymentReturn`. */
  clearReturn: () => void;
  /** Call this once the browser’s forward button no longer leads to the payment page. */
  forgetPaymentPage: () => void;
  /**
   * Runs a task that loads a page in an iframe. Otherwise, Firefox’s back button would skip the current screen,
   * because it would count as one that was never tapped. Resolves with "cancelled" if the customer goes back.
   */
  keepHistoryEntry: <Result>(loadPage: () => Promise<Result>) => Promise<Result | 'cancelled'>;
}

interface PaymentReturn {
  /** Missing if the payment page was opened in another tab or browser. */
  paymentId?: string;
  /** Where the provider has redirected to. Missing if the customer has gone back. */
  url?: string;
  /** The payment page was opened more than once, so the customer may have paid before. */
  isReopened?: boolean;
}
