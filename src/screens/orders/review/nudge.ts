import { DELIVERY_REVIEW } from '#/core/constants/storageKeys';
import type { ReviewableOrder } from '#/core/orders';
import { logError } from '#/core/report';
import type { Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { getOrderListForReview } from '#/services/orders';

import { getItemsToReview, getShipmentsToRate } from './pendingReviews';

/** The last prompted order, and whether others are still waiting for a review. */
let lastPrompt = { index: 0, isMoreOrder: false };

/**
 * Returns the order to review after this app start, if any. Each order is prompted at two starts,
 * one order after the other. Then prompts stop until the next purchase.
 */
export async function findOrderToReview(): Promise<Sheets['review'] | undefined> {
  const { isEnable, count } = getState(await DELIVERY_REVIEW.get());
  if (!isEnable) return;
  const { country } = store.getState().auth;
  const { success, data } = await getOrderListForReview({ country });
  if (!success) return;

  const orders = data.flatMap((order) => getPendingReview(order) ?? []);
  if (count > 2 * orders.length) return;
  // Read the count again: an order placed in the meantime resets it.
  await DELIVERY_REVIEW.update((saved) => ({ isEnable: true, count: getState(saved).count + 1 }));
  lastPrompt = { index: Math.floor(count / 2), isMoreOrder: orders.length > 1 };
  const review = orders[lastPrompt.index];
  return review && { ...review, isNudge: true };
}

type NudgeState = { isEnable: boolean; count: number };

const getState = (saved?: Partial<NudgeState> | null): NudgeState =>
  saved?.count === undefined
    ? { isEnable: true, count: 0 }
    : { isEnable: saved.isEnable !== false, count: saved.count };

/** Deliveries are reviewed before products. */
function getPendingReview(order: ReviewableOrder): Sheets['review'] | undefined {
  if (getShipmentsToRate(order).length > 0) return { order, mode: 'delivery_review' };
  if (getItemsToReview(order).length > 0) return { order, mode: 'product_review' };
}

/** Moves on to the next order at the next app start, or stops prompting. */
export function queueNextOrderForReview() {
  const { index, isMoreOrder } = lastPrompt;
  const next = isMoreOrder
    ? { isEnable: true, count: (index + 1) * 2 }
    : { isEnable: false, count: 0 };
  DELIVERY_REVIEW.set(next).catch(logError);
}
