import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { startOrderConfirmation, setOrderConfirmationLoader } from '#/core/store/orderConfirmation';
import { findUnconfirmedOrder, clearUnconfirmedOrder } from '#/services/cart';
import { clearOrderedCart } from '#/services/session';

import { resolvePendingPayments } from './resolvePayment';

/**
 * Tells a shopper whose order went through without an answer that it is on its way: an empty cart
 * alone would have it ordered again. One that was left unpaid gives its goods back. Tells whether
 * there was an order.
 */
export async function resolveUnconfirmedOrder(): Promise<boolean> {
  const order = await findUnconfirmedOrder();
  if (!order) return (await resolvePendingPayments()) === 'paid';
  // Nobody knows its token, so there are no details to wait for.
  store.dispatch(startOrderConfirmation());
  store.dispatch(setOrderConfirmationLoader());
  navigate('Thanks');
  clearOrderedCart(order.cartId);
  await clearUnconfirmedOrder();
  return true;
}
