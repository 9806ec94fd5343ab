import { useEffect, useEffectEvent, useState } from 'react';

import { errorToast } from '#/core/report';

import { type QueryResult, type QueryOptions, useQueryKey } from './useQuery';
import { wait } from './wait';

/** What is being fetched, or how it went. */
export type FetchPhase = 'first' | 'next' | 'again' | 'done' | 'failed';

interface Options<Page> extends QueryOptions {
  /** What is asked about, where the same list may come to show something else. */
  queryKey?: string;
  /** How many pages there are, as the latest tells. */
  total: (latest: Page) => number | null | undefined;
  /** Hears of every page that has come, or has not. */
  onPageSettled?: (page: number, data: Page | null) => void;
}

/** What comes new at the top moves the others on: one may then come with two pages. */
export const uniqueBy = <Item>(items: Item[], keyOf: (item: Item) => unknown): Item[] => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];

/** What was asked for last: so many pages in all. */
interface Wish<Page> {
  key: string;
  phase: 'first' | 'next' | 'again';
  count: number;
  /** The last of them is asked for at once, while the list still draws that it comes. */
  lastPageRequest?: Promise<QueryResult<Page>>;
}

interface Known<Page> {
  pages: Page[];
  /** The wish and the news that the pages are the answer to. */
  request: Wish<Page>;
  loadedRevision: string;
  hasFailed: boolean;
}

/** Several changes at once ask only once. */
const BURST_MS = 10;

/**
 * A long list that a service tells page by page, from page 0. It is asked anew when `useAnswer` would
 * do so: for all pages that are shown, so that the shopper stays where the list was left.
 */
export function useInfiniteQuery<Page>(
  queryFn: (page: number) => Promise<QueryResult<Page>>,
  { queryKey = '', total, onPageSettled, ...audience }: Options<Page>,
) {
  const { scopedKey, revision } = useQueryKey(queryKey, audience);
  const [wish, setWish] = useState<Wish<Page>>({ key: scopedKey, phase: 'first', count: 1 });
  if (wish.key !== scopedKey) setWish({ key: scopedKey, phase: 'first', count: 1 });

  const [latest, setKnown] = useState<Known<Page>>();
  const known = latest?.request.key === scopedKey ? latest : undefined;
  const pages = known?.pages ?? [];
  const isAnswered = known?.request === wish;

  const load = useEffectEvent(async (isWanted: () => boolean) => {
    const kept = wish.phase === 'next' && known?.loadedRevision === revision ? pages : [];
    const places = Array.from({ length: wish.count }, (_, place) => place).slice(kept.length);
    const begun = isAnswered ? undefined : wish.lastPageRequest;
    const answers = await Promise.all(
      places.map((place) => (place === wish.count - 1 && begun) || queryFn(place)),
    );
    if (!isWanted()) return;

    const fresh = answers.map(({ data }) => data ?? null);
    if (fresh.every((page) => page !== null)) {
      setKnown({
        pages: [...kept, ...fresh],
        request: wish,
        loadedRevision: revision,
        hasFailed: false,
      });
    } else {
      // What the shopper did not ask for fails in silence.
      if (isAnswered) return;
      const isAgain = wish.phase === 'again';
      if (isAgain) errorToast();
      setKnown({
        pages,
        request: wish,
        loadedRevision: known?.loadedRevision ?? revision,
        hasFailed: !isAgain,
      });
    }
    places.forEach((place, index) => onPageSettled?.(place, fresh[index] ?? null));
  });
  useEffect(() => {
    let isWanted = true;
    void Promise.resolve(wish.lastPageRequest ?? wait(BURST_MS)).then(() => {
      if (isWanted) void load(() => isWanted);
    });
    return () => {
      isWanted = false;
    };
  }, [wish, revision]);

  const phase: FetchPhase = isAnswered ? (known.hasFailed ? 'failed' : 'done') : wish.phase;
  const last = pages.at(-1);
  const hasMore = last !== undefined && pages.length < (total(last) ?? 0);
  const fetch = (wanted: Wish<Page>['phase'], count: number) =>
    setWish({ key: scopedKey, phase: wanted, count, lastPageRequest: queryFn(count - 1) });
  const fetchNext = () => fetch(last ? 'next' : 'first', pages.length + 1);
  return {
    pages,
    phase,
    hasMore,
    /** The end of what is shown is near. */
    fetchNext: () => {
      if (isAnswered && hasMore) fetchNext();
    },
    retry: fetchNext,
    refresh: () => fetch(last ? 'again' : 'first', 1),
  };
}
