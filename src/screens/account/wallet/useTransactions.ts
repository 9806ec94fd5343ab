import { useState } from 'react';

import type { WalletTransactionsPage } from '#/core/records/wallet';
import { useInfiniteQuery } from '#/core/useInfiniteQuery';
import { getWallaetTransactionsList, type WalletOwner } from '#/services/wallet';

export type WalletTab = 'history' | 'pending';

const PAGE_SIZE = 10;

/** What came into a wallet and went out of it, page by page. */
export function useTransactions(owner: WalletOwner) {
  const [tab, setTab] = useState<WalletTab>('history');
  /** Each list that the shopper asks for begins empty. */
  const [asked, setAsked] = useState({ list: 0, status: '' });
  const startAnew = (status: string) => setAsked({ list: asked.list + 1, status });

  const fetchPage = (page: number) =>
    getWallaetTransactionsList({
      ...owner,
      page,
      pageSize: PAGE_SIZE,
      search: '',
      sortBy: 'createdAt',
      sortOrder: 'DESC',
      status: asked.status,
    });
  const { pages, ...list } = useInfiniteQuery(fetchPage, {
    queryKey: String(asked.list),
    total: (page) => historyIn(page)?.pageInfo?.totalPages,
  });

  return {
    ...list,
    tab,
    // Without a page number nobody knows the next page: such an answer empties the list.
    transactions: pages.every(hasNumber)
      ? pages.flatMap((page) => historyIn(page)?.transactions ?? [])
      : [],
    choose(chosen: WalletTab) {
      if (chosen === tab) return;
      setTab(chosen);
      startAnew(chosen === 'pending' ? chosen : '');
    },
    /** The service also knows "history" by its name. */
    refresh: () => startAnew(tab),
  };
}

const historyIn = ({ tabs }: WalletTransactionsPage) => tabs?.history;

const hasNumber = (page: WalletTransactionsPage) =>
  !Number.isNaN(Number.parseInt(String(historyIn(page)?.pageInfo?.currentPage), 10));
