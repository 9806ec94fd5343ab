import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useQueryKeys } from '#/core/queryKeys';
import type { WalletTransactionsPage } from '#/core/records/wallet';
import { useListControls } from '#/core/useListControls';
import { unwrap } from '#/services/clients/result';
import { getWallaetTransactionsList, type WalletOwner } from '#/services/wallet';

export type WalletTab = 'history' | 'pending';

const PAGE_SIZE = 10;

/** The wallet’s credits and debits, page by page. */
export function useTransactions(owner: WalletOwner) {
  const [tab, setTab] = useState<WalletTab>('history');
  const [status, setStatus] = useState('');
  const query = useInfiniteQuery({
    queryKey: useQueryKeys().walletTransactions(status),
    queryFn: ({ pageParam }) =>
      unwrap(
        getWallaetTransactionsList({
          ...owner,
          page: pageParam,
          pageSize: PAGE_SIZE,
          search: '',
          sortBy: 'createdAt',
          sortOrder: 'DESC',
          status,
        }),
      ),
    initialPageParam: 0,
    getNextPageParam: (page, pages) =>
      pages.length < (getHistory(page)?.pageInfo?.totalPages ?? 0) ? pages.length : undefined,
  });
  const pages = query.data?.pages ?? [];
  return {
    ...useListControls(query),
    tab,
    selectTab(selected: WalletTab) {
      setTab(selected);
      setStatus(selected === 'pending' ? selected : '');
    },
    /** The service also accepts "history" as a status. */
    refetch: () => (status === tab ? void query.refetch() : setStatus(tab)),
    // Without a page number, the next page is unknown: such a response empties the list.
    transactions: pages.every(hasPageNumber)
      ? pages.flatMap((page) => getHistory(page)?.transactions ?? [])
      : [],
  };
}

const getHistory = ({ tabs }: WalletTransactionsPage) => tabs?.history;

const hasPageNumber = (page: WalletTransactionsPage) =>
  !Number.isNaN(Number.parseInt(String(getHistory(page)?.pageInfo?.currentPage), 10));
