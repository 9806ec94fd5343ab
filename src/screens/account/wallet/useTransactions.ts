import { useState } from 'react';

import { useQueryKeys } from '#/core/queryKeys';
import type { WalletTransactionsPage } from '#/core/records/wallet';
import { usePaginatedQuery } from '#/core/usePaginatedQuery';
import { unwrap } from '#/services/clients/result';
import { getWallaetTransactionsList, type WalletOwner } from '#/services/wallet';

export type WalletTab = 'history' | 'pending';

const PAGE_SIZE = 10;

/** The wallet’s credits and debits, page by page. */
export function useTransactions(owner: WalletOwner) {
  const [tab, setTab] = useState<WalletTab>('history');
  const [status, setStatus] = useState('');
  const list = usePaginatedQuery({
    queryKey: useQueryKeys().walletTransactions(owner.mobileNumber, status),
    fetchPage: (page) =>
      unwrap(
        getWallaetTransactionsList({
          ...owner,
          page,
          pageSize: PAGE_SIZE,
          search: '',
          sortBy: 'createdAt',
          sortOrder: 'DESC',
          status,
        }),
      ),
    getPageCount: (page) => getHistory(page)?.pageInfo?.totalPages,
  });
  return {
    ...list,
    tab,
    selectTab(selected: WalletTab) {
      setTab(selected);
      setStatus(selected === 'pending' ? selected : '');
    },
    /** The service also accepts "history" as a status. */
    async refresh() {
      if (status === tab) return list.refresh();
      setStatus(tab);
      return { isError: false };
    },
    // Without a page number, the next page is unknown: such a response empties the list.
    transactions: list.pages.every(hasPageNumber)
      ? list.pages.flatMap((page) => getHistory(page)?.transactions ?? [])
      : [],
  };
}

const getHistory = ({ tabs }: WalletTransactionsPage) => tabs?.history;

const hasPageNumber = (page: WalletTransactionsPage) =>
  !Number.isNaN(Number.parseInt(String(getHistory(page)?.pageInfo?.currentPage), 10));
