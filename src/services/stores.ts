import type { StoreRecord } from '#/core/records/stores';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setStoresList } from '#/core/store/clickAndCollect';

import { createQuestions } from './clients/latest';
import { Refusal, resultOf } from './clients/result';
import { DexaRestClient } from './clients/stores';

const askForStores = createQuestions();

/** Fetches the retailer's stores in a country; without an answer none are offered. */
export async function getStoresList(country: string) {
  const isLatest = askForStores();
  const result = await resultOf(async () => {
    const path = `/stores/getallstoresdata?country=${encodeURIComponent(country)}`;
    const answer = await DexaRestClient.get<{ code?: number; data?: StoreRecord[] }>(path);
    if (answer.code !== 200) throw new Refusal('Store fetching failed');
    return answer.data ?? [];
  }, logError);
  if (isLatest()) store.dispatch(setStoresList(result.data ?? []));
  return result;
}
