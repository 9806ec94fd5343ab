import { useEffect, useState } from 'react';

import { useAppSelector } from '#/core/store';
import { getStoresList } from '#/services/stores';

/** The stores of the country that hand out orders. */
export function useCollectStores() {
  const country = useAppSelector((state) => state.auth.country);
  const stores = useAppSelector((state) => state.clickAndCollect.storesList);
  const [attempt, setAttempt] = useState(1);
  const question = `${country} ${attempt}`;
  const [answer, setAnswer] = useState<{ question: string; success: boolean }>();
  useEffect(() => {
    void getStoresList(country).then(({ success }) => setAnswer({ question, success }));
  }, [country, question]);
  return {
    stores: stores.filter(({ isClickCollect }) => isClickCollect === true),
    isLoading: answer?.question !== question,
    hasFailed: answer?.success === false,
    retry: () => setAttempt(attempt + 1),
  };
}
