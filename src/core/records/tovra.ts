/** What a member of the loyalty programme has; the service words it, the app shows it as it comes. */
export interface TovraData {
  AvailablePoints?: number | string;
  /** What the points are worth. */
  AvailableAmount?: number | string;
  PendingPoints?: number | string;
  PendingAmount?: number | string;
  Currency?: string | null;
  TierName?: string;
  /** Read at the till. */
  TovraId?: number | string;
}

export interface TovraTransaction {
  /** Earned with an order, spent, or taken back with a return. */
  type?: 'reward' | 'redeem' | 'return';
  /** "2026/12/14" */
  Date?: string;
  Points?: number | string;
  MerchantName?: string;
}
