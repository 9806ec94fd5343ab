import { useEffect, useEffectEvent, useState } from 'react';

import { errorToast } from '#/core/report';

import { type Answer, type Audience, useSubject } from './useAnswer';
import { wait } from './wait';

/** What is being fetched, or how it went. */
export type Phase = 'first' | 'next' | 'again' | 'done' | 'failed';

interface Options<Page> extends Audience {
  /** What is asked about, where the same list may come to show something else. */
  about?: string;
  /** How many pages there are, as the latest tells. */
  total: (latest: Page) => number | null | undefined;
  /** Hears of every page that has come, or has not. */
  onAnswer?: (page: number, data: Page | null) => void;
}

/** What comes new at the top moves the others on: one may then come with two pages. */
export const withoutRepeats = <Item>(items: Item[], keyOf: (item: Item) => unknown): Item[] => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];

/** What was asked for last: so many pages in all. */
interface Wish<Page> {
  subject: string;
  phase: 'first' | 'next' | 'again';
  count: number;
  /** The last of them is asked for at once, while the list still draws that it comes. */
  begun?: Promise<Answer<Page>>;
}

interface Known<Page> {
  pages: Page[];
  /** The wish and the news that the pages are the answer to. */
  wish: Wish<Page>;
  news: string;
  hasFailed: boolean;
}

/** Several changes at once ask only once. */
const BURST_MS = 10;

/**
 * A long list that a service tells page by page, from page 0. It is asked anew when `useAnswer` would
 * do so: for all pages that are shown, so that the shopper stays where the list was left.
 */
export function usePages<Page>(
  ask: (page: number) => Promise<Answer<Page>>,
  { about = '', total, onAnswer, ...audience }: Options<Page>,
) {
  const { subject, news } = useSubject(about, audience);
  const [wish, setWish] = useState<Wish<Page>>({ subject, phase: 'first', count: 1 });
  if (wish.subject !== subject) setWish({ subject, phase: 'first', count: 1 });

  const [latest, setKnown] = useState<Known<Page>>();
  const known = latest?.wish.subject === subject ? latest : undefined;
  const pages = known?.pages ?? [];
  const isAnswered = known?.wish === wish;

  const load = useEffectEvent(async (isWanted: () => boolean) => {
    const kept = wish.phase === 'next' && known?.news === news ? pages : [];
    const places = Array.from({ length: wish.count }, (_, place) => place).slice(kept.length);
    const begun = isAnswered ? undefined : wish.begun;
    const answers = await Promise.all(
      places.map((place) => (place === wish.count - 1 && begun) || ask(place)),
    );
    if (!isWanted()) return;

    const fresh = answers.map(({ data }) => data ?? null);
    if (fresh.every((page) => page !== null)) {
      setKnown({ pages: [...kept, ...fresh], wish, news, hasFailed: false });
    } else {
      // What the shopper did not ask for fails in silence.
      if (isAnswered) return;
      const isAgain = wish.phase === 'again';
      if (isAgain) errorToast();
      setKnown({ pages, wish, news: known?.news ?? news, hasFailed: !isAgain });
    }
    places.forEach((place, index) => onAnswer?.(place, fresh[index] ?? null));
  });
  useEffect(() => {
    let isWanted = true;
    void Promise.resolve(wish.begun ?? wait(BURST_MS)).then(() => {
      if (isWanted) void load(() => isWanted);
    });
    return () => {
      isWanted = false;
    };
  }, [wish, news]);

  const phase: Phase = isAnswered ? (known.hasFailed ? 'failed' : 'done') : wish.phase;
  const last = pages.at(-1);
  const hasMore = last !== undefined && pages.length < (total(last) ?? 0);
  const fetch = (wanted: Wish<Page>['phase'], count: number) =>
    setWish({ subject, phase: wanted, count, begun: ask(count - 1) });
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
