import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { awaitOrderConfirmation, setOrderConfirmationLoader } from '#/core/store/orderConfirmation';
import { findUnheardOrder, forgetUnheardOrder } from '#/services/cart';
import { leaveOrderedCart } from '#/services/session';

import { tellLeftPayments } from './paymentEnd';

/**
 * Tells a shopper whose order went through without an answer that it is on its way: an empty cart
 * alone would have it ordered again. One that was left unpaid gives its goods back. Tells whether
 * there was an order.
 */
export async function confirmUnheardOrder(): Promise<boolean> {
  const order = await findUnheardOrder();
  if (!order) return (await tellLeftPayments()) === 'paid';
  // Nobody knows its token, so there are no details to wait for.
  store.dispatch(awaitOrderConfirmation());
  store.dispatch(setOrderConfirmationLoader());
  navigate('Thanks');
  leaveOrderedCart(order.cartId);
  await forgetUnheardOrder();
  return true;
}
