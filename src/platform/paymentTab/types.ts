/** Opens payment pages in place of the website. */
export interface PaymentTab {
  /** Identifies the browser tab by the payment page that it has opened last. */
  readonly id?: string;
  /** Changes the ID. Called for each payment page, because browsers copy it to duplicated tabs. */
  createId: () => string;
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
