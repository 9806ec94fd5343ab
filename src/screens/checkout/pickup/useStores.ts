import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { getStoresList } from '#/services/stores';

/** The country’s stores that offer pickup, or those listed in the enquiry form. */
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
