import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '#/core/store';

interface Answer<Data> {
  success: boolean;
  data: Data | null | undefined;
}

/**
 * What a service knows about a customer: asked anew for another `subject`, and whenever an order
 * has changed. What is shown stays when asking again fails.
 */
export function useAnswer<Data>(ask: () => Promise<Answer<Data>>, subject = '') {
  const [data, setData] = useState<Data>();
  const [isLoading, setLoading] = useState(true);
  const [attempt, setAttempt] = useState(0);
  const changes = useAppSelector(({ myAccount }) => myAccount.orderChanges);
  const askNow = useEffectEvent(ask);

  useEffect(() => {
    let isWanted = true;
    void askNow().then((answer) => {
      if (!isWanted) return;
      if (answer.data) setData(answer.data);
      setLoading(false);
    });
    return () => {
      isWanted = false;
    };
  }, [subject, attempt, changes]);

  return {
    data,
    /** Nothing is shown yet, or the shopper has asked again. */
    isLoading,
    refresh: () => {
      setLoading(true);
      setAttempt((count) => count + 1);
    },
  };
}
