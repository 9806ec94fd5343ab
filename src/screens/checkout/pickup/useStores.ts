import { useQuery } from '@tanstack/react-query';

import { useQueryKeys } from '#/core/queryKeys';
import { useAppSelector } from '#/core/store';
import { unwrap } from '#/services/clients/result';
import { getStoresList } from '#/services/stores';

/** The country’s stores that offer pickup, or those listed in the enquiry form. */
export function useStores(service: 'isClickCollect' | 'isDisplayInForm') {
  const country = useAppSelector((state) => state.auth.country);
  const {
    data = [],
    isLoading,
    isLoadingError,
    refetch,
  } = useQuery({
    queryKey: useQueryKeys().stores,
    queryFn: () => unwrap(getStoresList(country)),
  });
  return {
    stores: data.filter((store) => store[service] === true),
    isLoading,
    hasFailed: isLoadingError,
    retry: refetch,
  };
}
