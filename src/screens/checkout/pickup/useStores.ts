import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { getStoresList } from '#/services/stores';

/** The stores of the country that hand out orders, or those that answer enquiries. */
export function useStores(service: 'isClickCollect' | 'isDisplayInForm') {
  const country = useAppSelector((state) => state.auth.country);
  const stores = useAppSelector((state) => state.clickAndCollect.storesList);
  const { data, isLoading, refresh } = useQuery(() => getStoresList(country));
  return {
    stores: stores.filter((store) => store[service] === true),
    isLoading,
    hasFailed: !data && !isLoading,
    retry: refresh,
  };
}
