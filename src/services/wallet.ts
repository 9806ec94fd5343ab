import type { WalletRecord, WalletTransactionsPage } from '#/core/records/wallet';
import { logError } from '#/core/report';

import { toResult } from './clients/result';
import { WalletRestClient } from './clients/wallet';

/** A wallet is identified by its owner’s mobile number and country. */
export interface WalletOwner {
  country: string;
  mobileNumber: string;
}

export const viewWallet = (
  owner: WalletOwner & {
    organizationData?: { groupId?: string; stationId?: string; rewardId?: string };
  },
) => requestWallet<WalletRecord>('/rest/v1/wallet/view', owner);

export const getWallaetTransactionsList = (
  page: WalletOwner & {
    /** Zero-based. */
    page: number;
    pageSize: number;
    search: string;
    sortBy: string;
    sortOrder: 'ASC' | 'DESC';
    /** "history" or "pending"; empty for all. */
    status: string;
  },
) => requestWallet<WalletTransactionsPage>('/rest/v1/transaction/list-by-mobile', page);

/** Customers without a wallet get a response without data. */
const requestWallet = <Data extends object>(path: string, body: object) =>
  toResult(async () => {
    const { data } = await WalletRestClient.post<{ data?: Data }>(path, body);
    return data ?? ({} as Partial<Data>);
  }, logError);
