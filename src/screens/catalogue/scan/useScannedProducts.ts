import { useEffect, useState } from 'react';

import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_SCAN_PRODUCTS } from '#/core/constants/events';
import { errorToast, logError } from '#/core/report';
import type { StorageKey } from '#/core/storage';
import { getProductsBySku } from '#/services/listing';

import { parseSku } from './parseSku';

const MAX_PRODUCTS = 40;

export type ScanError = 'noCode' | 'noProduct';

/** Recently scanned products, newest first. Each screen with a scanner has its own list. */
export function useScannedProducts(storageKey: StorageKey<string[]>) {
  const [skus, setSkus] = useState<string[]>([]);
  useEffect(() => {
    storageKey
      .get()
      .then((saved = []) => setSkus([...new Set(saved)]))
      .catch(logError);
  }, [storageKey]);

  /** Returns the product’s SKU or an error, or neither if the request failed. */
  async function read(code: string): Promise<{ sku?: string; error?: ScanError }> {
    const sku = parseSku(code);
    if (sku !== undefined) {
      Analytics_Events({
        eventName: EVENT_NAME_SCAN_PRODUCTS,
        params: { sku, place: storageKey.name },
      });
    }
    if (!sku) return { error: 'noCode' };

    const { success, data } = await getProductsBySku([sku]);
    if (!success) {
      errorToast();
      return {};
    }
    if (!data.totalProducts) return { error: 'noProduct' };
    const withSku = (saved: string[] = []) => [...new Set([sku, ...saved])].slice(0, MAX_PRODUCTS);
    setSkus(withSku);
    storageKey.update(withSku).catch(logError);
    return { sku };
  }

  return { skus, read };
}
