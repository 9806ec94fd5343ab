import { useEffect, useEffectEvent, useState } from 'react';

import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { errorToast } from '#/core/report';
import { createQuestions } from '#/services/clients/latest';
import { getProductList, type ListRequest } from '#/services/listing';

import { measureBanners } from './banners';
import type { ListRow } from './rows';

/** What is being fetched, or how it went. */
export type Phase = 'first' | 'next' | 'again' | 'done' | 'failed';

interface Pages {
  rows: ListRow[];
  meta: PlpMetaData;
  /** How many pages were fetched, and how many there are. */
  fetched: number;
  total: number;
  phase: Phase;
}

const none: Pages = { rows: [], meta: {}, fetched: 0, total: 0, phase: 'first' };

/** Several changes at once ask only once. */
const BURST_MS = 10;

/**
 * The pages of a list. It starts again whenever it is given new filters or a new sort. `onAnswer`
 * hears of every answer; one without a list has failed.
 */
export function useProductPages(
  request: ListRequest,
  onAnswer: (page: number, list: ProductList | null) => void,
) {
  const [pages, setPages] = useState(none);
  const [ask] = useState(createQuestions);

  async function fetchPage(page: number, phase: Phase) {
    const isLatest = ask();
    setPages((current) => ({ ...current, phase }));
    const { data: list } = await getProductList({ ...request, pageOffset: page });
    if (list) await measureBanners(list);
    if (!isLatest()) return;
    if (!list && phase === 'again') errorToast();
    setPages((current) => (list ? withPage(current, page, list) : withFailure(current, phase)));
    onAnswer(page, list);
  }

  const start = useEffectEvent(() => void fetchPage(0, 'first'));
  useEffect(() => {
    const timer = setTimeout(start, BURST_MS);
    return () => clearTimeout(timer);
  }, [request.filters, request.sort]);

  return {
    ...pages,
    retry: () => void fetchPage(pages.fetched, pages.fetched ? 'next' : 'first'),
    refresh: () => void fetchPage(0, pages.rows.length > 0 ? 'again' : 'first'),
    fetchNext() {
      const isWaiting = pages.phase === 'done' || pages.phase === 'failed';
      if (isWaiting && pages.fetched < pages.total) void fetchPage(pages.fetched, 'next');
    },
  };
}

export type ProductPages = ReturnType<typeof useProductPages>;

function withPage(pages: Pages, page: number, list: ProductList): Pages {
  const meta = (list.meta ?? {}) as PlpMetaData;
  const fresh = (list.blocks ?? []).map((block) => ({ ...block, meta }));
  return {
    rows: page === 0 ? fresh : [...pages.rows, ...fresh],
    meta: page === 0 ? meta : pages.meta,
    fetched: page + 1,
    total: list.totalPages ?? 0,
    phase: 'done',
  };
}

/** After a failure the rows stay, unless the list was asked for with new filters or a new sort. */
function withFailure(pages: Pages, phase: Phase): Pages {
  if (phase === 'first') return { ...none, meta: pages.meta, phase: 'failed' };
  return { ...pages, phase: phase === 'again' ? 'done' : 'failed' };
}
