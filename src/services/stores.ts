import type { StoreRecord } from '#/core/records/stores';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setStoresList } from '#/core/store/clickAndCollect';

import { fetchIntoStore } from './clients/fetchIntoStore';
import { RejectedError, toResult } from './clients/result';
import { DexaRestClient } from './clients/stores';
import { createSessionCheck } from './session';

/** Fetches the retailer’s stores in a country. */
export async function getStoresList(country: string) {
  const isCurrentSession = createSessionCheck();
  const result = await toResult(
    () =>
      fetchIntoStore(async () => {
        const path = `/stores/getallstoresdata?country=${encodeURIComponent(country)}`;
        const response = await DexaRestClient.get<{ code?: number; data?: StoreRecord[] }>(path);
        if (response.code !== 200) throw new RejectedError('Store fetching failed');
        return response.data ?? [];
      }, saveStores),
    logError,
  );
  // The previous list may belong to another country.
  if (!result.success && isCurrentSession()) saveStores([]);
  return result;
}

const saveStores = (stores: StoreRecord[]) => store.dispatch(setStoresList(stores));
