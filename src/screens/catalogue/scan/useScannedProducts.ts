import { useEffect, useState } from 'react';

import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_SCAN_PRODUCTS } from '#/core/constants/events';
import { errorToast, logError } from '#/core/report';
import type { StorageKey } from '#/core/storage';
import { getProductsBySku } from '#/services/listing';

import { parseSku } from './parseSku';

const MOST = 40;

/** Why a code led to no product. */
export type ScanError = 'noCode' | 'noProduct';

/** The products whose codes were read lately, newest first. Each host of the scanner has its own. */
export function useScannedProducts(scanned: StorageKey<string[]>) {
  const [skus, setSkus] = useState<string[]>([]);
  useEffect(() => {
    scanned
      .get()
      .then((kept = []) => setSkus([...new Set(kept)]))
      .catch(logError);
  }, [scanned]);

  /** Returns the product's SKU or the problem; neither if the shop does not answer. */
  async function read(code: string): Promise<{ sku?: string; problem?: ScanError }> {
    const sku = parseSku(code);
    if (sku !== undefined) {
      Analytics_Events({
        eventName: EVENT_NAME_SCAN_PRODUCTS,
        params: { sku, place: scanned.name },
      });
    }
    if (!sku) return { problem: 'noCode' };

    const { success, data } = await getProductsBySku([sku]);
    if (!success) {
      errorToast();
      return {};
    }
    if (!data.totalProducts) return { problem: 'noProduct' };
    const withSku = (known: string[] = []) => [...new Set([sku, ...known])].slice(0, MOST);
    setSkus(withSku);
    scanned.update(withSku).catch(logError);
    return { sku };
  }

  return { skus, read };
}
