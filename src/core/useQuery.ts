import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '#/core/store';

import { useAppResumeCount } from './device';

export interface QueryResult<Data> {
  success: boolean;
  data: Data | null | undefined;
}

export interface QueryOptions {
  /** Everybody in the country is told the same: it stays when the shopper signs in. */
  isPublic?: boolean;
}

/**
 * What a service knows `about` something. It is asked anew about something else, for another shopper
 * or country, whenever an order has changed, and after some time away. What is shown stays when
 * asking again fails, but never for another subject.
 */
export function useQuery<Data>(
  /** Gives nothing where there is nothing to ask. */
  queryFn: () => Promise<QueryResult<Data>> | undefined,
  queryKey = '',
  options: QueryOptions = {},
) {
  const { scopedKey, revision } = useQueryKey(queryKey, options);
  const [known, setKnown] = useState<{ key: string; data?: Data }>();
  const [isAskedAgain, setAskedAgain] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const askNow = useEffectEvent(queryFn);

  useEffect(() => {
    let isWanted = true;
    void Promise.resolve(askNow()).then((answer) => {
      if (!isWanted) return;
      const data = answer?.data ?? undefined;
      setKnown((before) => (data || before?.key !== scopedKey ? { key: scopedKey, data } : before));
      setAskedAgain(false);
    });
    return () => {
      isWanted = false;
    };
  }, [scopedKey, attempt, revision]);

  const isKnown = known?.key === scopedKey;
  return {
    data: isKnown ? known.data : undefined,
    /** Nothing is shown yet, or the shopper has asked again. */
    isLoading: !isKnown || isAskedAgain,
    refresh: () => {
      setAskedAgain(true);
      setAttempt((count) => count + 1);
    },
  };
}

/** Names what is asked about and for whom; `news` changes when what was answered may have got old. */
export function useQueryKey(queryKey: string, { isPublic = false }: QueryOptions) {
  const asker = useAppSelector(({ auth }) => (isPublic ? auth.country : auth.session));
  const changes = useAppSelector(({ myAccount }) => (isPublic ? 0 : myAccount.orderChanges));
  return { scopedKey: `${asker} ${queryKey}`, revision: `${changes} ${useAppResumeCount()}` };
}
