import { useEffect, useState } from 'react';

import { env } from '#/core/config/env';
import { IN_STORE_CODE } from '#/core/constants/storageKeys';
import { openUrl } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { logError, successToast } from '#/core/report';
import { store } from '#/core/store';
import { setCustomerSelectedStore } from '#/services/customer';

export type StoreInventoryEntry = NonNullable<ProductDetail['storeInventory']>[number];

/** The customer’s preferred store, if it has the product. */
export function usePreferredStore(stores: StoreInventoryEntry[], changedMessage: string) {
  const [code, setCode] = useState<string | null>();
  useEffect(() => void IN_STORE_CODE.get().then(setCode, logError), []);

  async function selectStore({ storeCode }: StoreInventoryEntry) {
    if (!storeCode) return;
    try {
      await IN_STORE_CODE.set(storeCode);
      setCode(storeCode);
      successToast(changedMessage);
      await setCustomerSelectedStore({ storeCode, country: store.getState().auth.country });
    } catch (error) {
      logError(error);
    }
  }

  /** Also makes the store the preferred one. */
  async function openDirections(entry: StoreInventoryEntry) {
    const page = `${env.MAPS_SITE}/maps/place/?q=place_id:${entry.placeId}`;
    if (await openUrl(page)) await selectStore(entry);
  }

  return {
    preferred: stores.find(({ storeCode }) => storeCode === code),
    selectStore,
    openDirections,
  };
}
