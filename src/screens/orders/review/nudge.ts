import { DELIVERY_REVIEW } from '#/core/constants/storageKeys';
import type { ReviewableOrder } from '#/core/orders';
import { logError } from '#/core/report';
import type { Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { getOrderListForReview } from '#/services/orders';

import { getItemsToReview, getShipmentsToRate } from './pendingReviews';

/** Which of the waiting orders was offered last, and whether there were others. */
let offered = { index: 0, isMoreOrder: false };

/**
 * The order to ask about at this start of the app, if any. Each is offered at two starts, one order
 * after the other; then there is silence until the customer buys something again.
 */
export async function findOrderToReview(): Promise<Sheets['review'] | undefined> {
  const { isEnable, count } = stateOf(await DELIVERY_REVIEW.get());
  if (!isEnable) return;
  const { country } = store.getState().auth;
  const { success, data } = await getOrderListForReview({ country });
  if (!success) return;

  const orders = data.flatMap((order) => reviewOf(order) ?? []);
  if (count > 2 * orders.length) return;
  // An order that was placed in the meantime has begun the count anew.
  await DELIVERY_REVIEW.update((kept) => ({ isEnable: true, count: stateOf(kept).count + 1 }));
  offered = { index: Math.floor(count / 2), isMoreOrder: orders.length > 1 };
  const review = orders[offered.index];
  return review && { ...review, isNudge: true };
}

type NudgeState = { isEnable: boolean; count: number };

const stateOf = (kept?: Partial<NudgeState> | null): NudgeState =>
  kept?.count === undefined
    ? { isEnable: true, count: 0 }
    : { isEnable: kept.isEnable !== false, count: kept.count };

/** What an order waits for: first a word on its delivery, then on its goods. */
function reviewOf(order: ReviewableOrder): Sheets['review'] | undefined {
  if (getShipmentsToRate(order).length > 0) return { order, mode: 'delivery_review' };
  if (getItemsToReview(order).length > 0) return { order, mode: 'product_review' };
}

/** All of an order is reviewed: the next start goes on with the next one, if there is one. */
export function queueNextOrderForReview() {
  const { index, isMoreOrder } = offered;
  const next = isMoreOrder
    ? { isEnable: true, count: (index + 1) * 2 }
    : { isEnable: false, count: 0 };
  DELIVERY_REVIEW.set(next).catch(logError);
}
