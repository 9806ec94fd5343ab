import type { StoreRecord } from '#/core/records/stores';
import { logError } from '#/core/report';

import { RejectedError, toResult } from './clients/result';
import { DexaRestClient } from './clients/stores';

/** Fetches the retailer’s stores in a country. */
export const getStoresList = (country: string) =>
  toResult(async () => {
    const path = `/stores/getallstoresdata?country=${encodeURIComponent(country)}`;
    const response = await DexaRestClient.get<{ code?: number; data?: StoreRecord[] }>(path);
    if (response.code !== 200) throw new RejectedError('Store fetching failed');
    return response.data ?? [];
  }, logError);
