import { useEffect, useEffectEvent, useState } from 'react';

import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { setIdeas } from '#/core/store/ideas';
import type { Phase } from '#/screens/catalogue/list/useProductPages';
import { getAllIdeas } from '#/services/catalogue';
import { createQuestions } from '#/services/clients/latest';

const PAGE_SIZE = 20;

/** The posts, page by page. The store holds them, and the reels show the same. */
export function useIdeaPages() {
  // Another grid may have started them anew: only the store knows how far they go.
  const { posts, pages } = useAppSelector(({ ideas }) => ideas);
  const [phase, setPhase] = useState<Phase>('first');
  const [totalPages, setTotalPages] = useState(0);
  const [ask] = useState(createQuestions);

  function load(page: number, asked: Phase) {
    const isLatest = ask();
    void getAllIdeas({ limit: PAGE_SIZE, page }).then(({ data }) => {
      if (!isLatest()) return;
      if (data) {
        const status = page === 0 ? 'initial' : undefined;
        store.dispatch(setIdeas({ posts: data.list ?? [], status }));
        setTotalPages(data.totalPages ?? 0);
      } else if (asked === 'again') {
        errorToast();
      }
      setPhase(data || asked === 'again' ? 'done' : 'failed');
    });
  }

  function fetchPage(page: number, asked: Phase) {
    setPhase(asked);
    load(page, asked);
  }

  const start = useEffectEvent(() => load(0, phase));
  useEffect(() => start(), []);

  return {
    posts,
    phase,
    retry: () => fetchPage(pages, pages > 0 ? 'next' : 'first'),
    refresh: () => fetchPage(0, 'again'),
    fetchNext() {
      if (phase === 'done' && pages < totalPages) fetchPage(pages, 'next');
    },
  };
}
