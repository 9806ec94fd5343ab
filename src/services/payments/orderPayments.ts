import { ORDER_PAYMENTS, type OrderPayment } from '#/core/constants/storageKeys';
import { invalidateOrderData } from '#/core/queryKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { randomId } from '#/platform/random/randomId';

/** Browsers can return from earlier payment pages, too. */
const MAX_SAVED = 5;

export type PlacedOrder = Pick<
  OrderPayment,
  'orderToken' | 'paymentCode' | 'isGiftCard' | 'cartId' | 'outcome'
>;

/** Saved before the customer is charged, so that the payment isn’t lost if the app is closed. */
export const saveOrderPayment = (order: PlacedOrder) =>
  ORDER_PAYMENTS.update((saved = []) => {
    const { country, userProfile } = store.getState().auth;
    const details = { id: randomId(), country, customerId: userProfile?._id, placedAt: Date.now() };
    return [...saved, { ...order, ...details }].slice(-MAX_SAVED);
  }).catch(logError);

export async function updateOrderPayment(orderToken: string, changes: Partial<OrderPayment>) {
  await ORDER_PAYMENTS.update((saved = []) =>
    saved.map((payment) =>
      payment.orderToken === orderToken ? { ...payment, ...changes } : payment,
    ),
  ).catch(logError);
  // A payment can save a card, and a cancelled order returns its share of the wallet balance.
  invalidateOrderData();
}

/** Returns the latest match. */
export const findOrderPayment = async (isMatch: (payment: OrderPayment) => boolean) =>
  (await ORDER_PAYMENTS.get().catch(logError))?.findLast(isMatch);
