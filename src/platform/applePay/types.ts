export interface ApplePay {
  /** Requires iOS and a build with a merchant ID. */
  isAvailable(): boolean;
  /**
   * Shows the payment sheet, which stays open until `pay` or `cancel`. Returns payment details for the
   * order, or undefined if the customer closed the sheet.
   */
  authorise(request: PaymentSheetRequest): Promise<object | undefined>;
  /** Charges the payment for a placed order. */
  pay(request: PurchaseRequest): Promise<PurchaseResult>;
  /** Closes the sheet if placing the order failed. */
  cancel(): Promise<void>;
}

export interface PurchaseResult {
  /** The provider’s reference. Missing if the payment is declined. */
  fort_id?: string;
  /** Why the payment is declined. */
  message?: string;
}

interface Merchant {
  merchant_identifier: string;
  merchant_identifier_apple: string;
  access_code: string;
  /** Empty if a server of the retailer signs the requests. */
  sha_request_phrase: string;
  sha_response_phrase: string;
  /** In hundredths of the currency. */
  amount: string;
  currencyType?: string | null;
  countryCode: string;
  language: string;
  payfortPurchaseApi: string;
}

export interface PaymentSheetRequest extends Merchant {
  /** The last item is the total. */
  arrItem: { price: string; productName: string }[];
}

export interface PurchaseRequest extends Merchant {
  merchant_reference: string;
  isLive: boolean;
  email?: string | null;
  customer_ip?: string;
}
