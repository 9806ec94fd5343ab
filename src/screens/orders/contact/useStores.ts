import { useEffect, useState } from 'react';

import { useAppSelector } from '#/core/store';
import { getStoresList } from '#/services/stores';

/** The stores of the country that answer enquiries. */
export function useStores() {
  const country = useAppSelector(({ auth }) => auth.country);
  const all = useAppSelector(({ clickAndCollect }) => clickAndCollect.storesList);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    let isWanted = true;
    void getStoresList(country).then(({ success }) => {
      if (isWanted) setState(success ? 'loaded' : 'failed');
    });
    return () => {
      isWanted = false;
    };
  }, [country, attempt]);

  return {
    stores: all.filter(({ isDisplayInForm }) => isDisplayInForm === true),
    isLoading: state === 'loading',
    hasFailed: state === 'failed',
    reload: () => {
      setState('loading');
      setAttempt(attempt + 1);
    },
  };
}
