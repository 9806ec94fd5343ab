import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '#/core/store';

import { useReturns } from './device';

export interface Answer<Data> {
  success: boolean;
  data: Data | null | undefined;
}

export interface Audience {
  /** Everybody in the country is told the same: it stays when the shopper signs in. */
  isPublic?: boolean;
}

/**
 * What a service knows `about` something. It is asked anew about something else, for another shopper
 * or country, whenever an order has changed, and after some time away. What is shown stays when
 * asking again fails, but never for another subject.
 */
export function useAnswer<Data>(
  /** Gives nothing where there is nothing to ask. */
  ask: () => Promise<Answer<Data>> | undefined,
  about = '',
  audience: Audience = {},
) {
  const { subject, news } = useSubject(about, audience);
  const [known, setKnown] = useState<{ subject: string; data?: Data }>();
  const [isAskedAgain, setAskedAgain] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const askNow = useEffectEvent(ask);

  useEffect(() => {
    let isWanted = true;
    void Promise.resolve(askNow()).then((answer) => {
      if (!isWanted) return;
      const data = answer?.data ?? undefined;
      setKnown((before) => (data || before?.subject !== subject ? { subject, data } : before));
      setAskedAgain(false);
    });
    return () => {
      isWanted = false;
    };
  }, [subject, attempt, news]);

  const isKnown = known?.subject === subject;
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
export function useSubject(about: string, { isPublic = false }: Audience) {
  const asker = useAppSelector(({ auth }) => (isPublic ? auth.country : auth.session));
  const changes = useAppSelector(({ myAccount }) => (isPublic ? 0 : myAccount.orderChanges));
  return { subject: `${asker} ${about}`, news: `${changes} ${useReturns()}` };
}
