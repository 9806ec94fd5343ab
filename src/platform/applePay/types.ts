/** The wallet of an iPhone. Both calls fail when the shopper closes its sheet. */
export interface ApplePay {
  isAvailable(): boolean;
  /** Shows the sheet; gives what the shopper has allowed. */
  authorise(request: object): Promise<object>;
  /** Takes the money for a placed order; gives how the provider calls the payment. */
  pay(request: object): Promise<{ fort_id?: string }>;
}
