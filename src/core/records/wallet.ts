export interface WalletRecord {
  currency?: string;
  balance?: {
    redeemableAmount?: number;
    creditTotal?: number;
    creditPending?: number;
    debitTotal?: number;
    debitHold?: number;
  };
}

/** Loaded at checkout before offering the wallet. */
export interface WalletBalance {
  walletId: string;
  currency: string;
  balance: number;
}

export interface WalletTransaction {
  id: string;
  transactionNo?: string | null;
  title?: string;
  mode?: 'debit' | 'credit';
  origin?: string;
  amount?: number;
  status?: string;
  currency?: string;
  createdAt?: string;
  expiryAt?: string;
  currentBalance?: number;
  balance?: number;
}

export interface WalletTransactionsPage {
  tabs?: {
    history?: {
      transactions?: WalletTransaction[] | null;
      pageInfo?: { currentPage?: number; totalPages?: number };
    };
  };
}
