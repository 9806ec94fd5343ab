/** A loyalty member’s points. The service formats the values for display. */
export interface TovraData {
  AvailablePoints?: number | string;
  /** Value of the points in the store’s currency. */
  AvailableAmount?: number | string;
  PendingPoints?: number | string;
  PendingAmount?: number | string;
  Currency?: string | null;
  TierName?: string;
  /** Shown as a barcode to scan in stores. */
  TovraId?: number | string;
}

export interface TovraTransaction {
  /** Points earned, redeemed, or deducted for a return. */
  type?: 'reward' | 'redeem' | 'return';
  /** "2026/12/14" */
  Date?: string;
  Points?: number | string;
  MerchantName?: string;
}
