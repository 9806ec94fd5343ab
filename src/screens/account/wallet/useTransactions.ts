import { useEffect, useEffectEvent, useState } from 'react';

import type { WalletTransaction, WalletTransactionsPage } from '#/core/records/wallet';
import { createQuestions } from '#/services/clients/latest';
import { getWallaetTransactionsList, type WalletOwner } from '#/services/wallet';

export type WalletTab = 'history' | 'pending';

interface Pages {
  transactions: WalletTransaction[];
  nextPage: number;
  totalPages: number;
}

const none: Pages = { transactions: [], nextPage: 0, totalPages: 0 };
const PAGE_SIZE = 10;

/** What came into a wallet and went out of it, page by page. */
export function useTransactions(owner: WalletOwner) {
  const [tab, setTab] = useState<WalletTab>('history');
  const [status, setStatus] = useState('');
  const [pages, setPages] = useState(none);
  const [phase, setPhase] = useState<'first' | 'next' | 'done' | 'failed'>('first');
  const [ask] = useState(createQuestions);

  function getTransactionsData(page: number, asked: string) {
    const isLatest = ask();
    void getWallaetTransactionsList({
      ...owner,
      page,
      pageSize: PAGE_SIZE,
      search: '',
      sortBy: 'createdAt',
      sortOrder: 'DESC',
      status: asked,
    }).then(({ data }) => {
      // The shopper may look at the other tab by now.
      if (!isLatest()) return;
      if (data) setPages((shown) => withPage(shown, data));
      setPhase(data ? 'done' : 'failed');
    });
  }

  function startAnew(asked: string) {
    setStatus(asked);
    setPages(none);
    setPhase('first');
    getTransactionsData(0, asked);
  }

  function fetchNext() {
    setPhase('next');
    getTransactionsData(pages.nextPage, status);
  }

  const start = useEffectEvent(() => getTransactionsData(0, status));
  useEffect(() => start(), []);

  const { transactions, nextPage, totalPages } = pages;
  return {
    tab,
    transactions,
    phase,
    choose(chosen: WalletTab) {
      if (chosen === tab) return;
      setTab(chosen);
      startAnew(chosen === 'pending' ? chosen : '');
    },
    /** The service also knows "history" by its name. */
    refresh: () => startAnew(tab),
    loadMore() {
      if (phase === 'done' && transactions.length > 0 && nextPage < totalPages) fetchNext();
    },
    retryNext: fetchNext,
  };
}

/** Without a page number nobody knows the next page: such an answer empties the list. */
function withPage({ transactions }: Pages, { tabs }: WalletTransactionsPage): Pages {
  const { transactions: more, pageInfo } = tabs?.history ?? {};
  const page = Number.parseInt(String(pageInfo?.currentPage), 10);
  if (Number.isNaN(page)) return none;
  return {
    transactions: [...transactions, ...(more ?? [])],
    nextPage: page + 1,
    totalPages: pageInfo?.totalPages ?? 0,
  };
}
