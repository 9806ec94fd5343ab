import type { CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { removeCartLoader } from '#/core/store/checkout';

import { logErrorAs, type ResultRecord } from '../clients/result';
import { refreshCart } from './change';
import { getGuestCartToMerge, mergeCarts } from './merge';

/** Merges the guest’s cart first if that’s still pending. */
export async function viewCart(): Promise<ResultRecord<CartOutput>> {
  const merged = getGuestCartToMerge() ? await mergeCarts() : undefined;
  if (merged?.success) return merged;
  const result = await refreshCart(logErrorAs('VIEW_CART'));
  store.dispatch(removeCartLoader());
  return result;
}
