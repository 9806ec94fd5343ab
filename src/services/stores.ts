import type { StoreRecord } from '#/core/records/stores';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setStoresList } from '#/core/store/clickAndCollect';

import { createStoreQuery } from './clients/storeQuery';
import { RejectedError } from './clients/result';
import { DexaRestClient } from './clients/stores';

/** Without an answer none are offered. */
const keepStores = createStoreQuery({
  save: (stores: StoreRecord[]) => store.dispatch(setStoresList(stores)),
  onFailure: () => store.dispatch(setStoresList([])),
  order: 'latest',
});

/** Fetches the retailer's stores in a country. */
export const getStoresList = (country: string) =>
  keepStores(async () => {
    const path = `/stores/getallstoresdata?country=${encodeURIComponent(country)}`;
    const answer = await DexaRestClient.get<{ code?: number; data?: StoreRecord[] }>(path);
    if (answer.code !== 200) throw new RejectedError('Store fetching failed');
    return answer.data ?? [];
  }, logError);
