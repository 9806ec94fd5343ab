import type { StoreRecord } from '#/core/records/stores';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setStoresList } from '#/core/store/clickAndCollect';

import { createStoreQuery } from './clients/storeQuery';
import { RejectedError } from './clients/result';
import { DexaRestClient } from './clients/stores';

/** If the request fails, the list is cleared, as it may belong to another country. */
const queryStores = createStoreQuery({
  save: (stores: StoreRecord[]) => store.dispatch(setStoresList(stores)),
  onFailure: () => store.dispatch(setStoresList([])),
  order: 'latest',
});

export const getStoresList = (country: string) =>
  queryStores(async () => {
    const path = `/stores/getallstoresdata?country=${encodeURIComponent(country)}`;
    const response = await DexaRestClient.get<{ code?: number; data?: StoreRecord[] }>(path);
    if (response.code !== 200) throw new RejectedError('Store fetching failed');
    return response.data ?? [];
  }, logError);
