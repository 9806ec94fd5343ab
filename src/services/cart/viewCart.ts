import type { CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { removeCartLoader } from '#/core/store/checkout';

import { logErrorAs, type ResultRecord } from '../clients/result';
import { refreshCart } from './change';
import { mergeCarts, getGuestCartToMerge } from './merge';

/** Merges the guest’s cart first if that’s still pending. */
export async function viewCart(): Promise<ResultRecord<CartOutput>> {
  const mergeResult = getGuestCartToMerge() ? await mergeCarts() : undefined;
  if (mergeResult?.success) return mergeResult;
  const result = await refreshCart(logErrorAs('VIEW_CART'));
  store.dispatch(removeCartLoader());
  // Show an error rather than an empty cart while the guest’s items still have to be merged.
  const isMissingItems = getGuestCartToMerge() && !result.data?.items?.length;
  return mergeResult && isMissingItems ? mergeResult : result;
}
