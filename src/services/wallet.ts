import type { WalletRecord, WalletTransactionsPage } from '#/core/records/wallet';
import { logError } from '#/core/report';

import { RejectedError, toResult } from './clients/result';
import { WalletRestClient } from './clients/wallet';

/** A wallet is known by its owner's mobile number in a country. */
export interface WalletOwner {
  country: string;
  mobileNumber: string;
}

export const viewWallet = (
  owner: WalletOwner & {
    organizationData?: { groupId?: string; stationId?: string; rewardId?: string };
  },
) => askWallet<WalletRecord>('/rest/v1/wallet/view', owner);

export const getWallaetTransactionsList = (
  page: WalletOwner & {
    /** Counts from 0. */
    page: number;
    pageSize: number;
    search: string;
    sortBy: string;
    sortOrder: 'ASC' | 'DESC';
    /** "history" or "pending"; empty for all. */
    status: string;
  },
) => askWallet<WalletTransactionsPage>('/rest/v1/transaction/list-by-mobile', page);

/** Who never had a wallet is answered with nothing: without a word against it, that is no failure. */
const askWallet = <Data extends object>(path: string, body: object) =>
  toResult(async () => {
    const { data, message } = await WalletRestClient.post<{ data?: Data; message?: string }>(
      path,
      body,
    );
    if (!data && message) throw new RejectedError(message);
    return data ?? ({} as Partial<Data>);
  }, logError);
