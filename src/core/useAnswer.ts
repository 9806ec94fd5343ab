import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '#/core/store';

import { useReturns } from './device';

interface Answer<Data> {
  success: boolean;
  data: Data | null | undefined;
}

/**
 * What a service knows `about` something. It is asked anew about something else, for another shopper
 * or country, whenever an order has changed, and after some time away. What is shown stays when
 * asking again fails, but never for another subject.
 */
export function useAnswer<Data>(ask: () => Promise<Answer<Data>>, about = '') {
  const subject = useAppSelector(({ auth }) => `${auth.session} ${about}`);
  const returns = useReturns();
  const [known, setKnown] = useState<{ subject: string; data?: Data }>();
  const [isAskedAgain, setAskedAgain] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const changes = useAppSelector(({ myAccount }) => myAccount.orderChanges);
  const askNow = useEffectEvent(ask);

  useEffect(() => {
    let isWanted = true;
    void askNow().then(({ data }) => {
      if (!isWanted) return;
      setKnown((before) =>
        data || before?.subject !== subject ? { subject, data: data ?? undefined } : before,
      );
      setAskedAgain(false);
    });
    return () => {
      isWanted = false;
    };
  }, [subject, attempt, changes, returns]);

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
