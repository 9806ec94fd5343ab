/** The wallet of an iPhone. */
export interface ApplePay {
  /** Builds for no merchant have none. */
  isAvailable(): boolean;
  /**
   * Shows the sheet, which stays open until the payment is taken or given up. Gives what an order may
   * know of it; nothing when the shopper closed the sheet.
   */
  authorise(request: PaymentSheetRequest): Promise<object | undefined>;
  /** Takes the money for a placed order; gives how the provider calls the payment. */
  pay(request: PurchaseRequest): Promise<{ fort_id: string }>;
  /** Closes the sheet if it is still open, because no order was placed. */
  cancel(): Promise<void>;
}

/** Who takes the money, and how much of it. */
interface Merchant {
  merchant_identifier: string;
  merchant_identifier_apple: string;
  access_code: string;
  /** What the merchant and the provider sign with. Without them a server of the retailer does it. */
  sha_request_phrase: string;
  sha_response_phrase: string;
  /** In hundredths. */
  amount: string;
  currencyType?: string | null;
  countryCode: string;
  language: string;
  payfortPurchaseApi: string;
}

export interface PaymentSheetRequest extends Merchant {
  /** The last one is the total. */
  arrItem: { price: string; productName: string }[];
}

export interface PurchaseRequest extends Merchant {
  merchant_reference: string;
  isLive: boolean;
  email?: string | null;
  customer_ip?: string;
}
