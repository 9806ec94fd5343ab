import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { startOrderConfirmation, setOrderConfirmationLoader } from '#/core/store/orderConfirmation';
import { findUnconfirmedOrder, clearUnconfirmedOrder } from '#/services/cart';
import { clearOrderedCart } from '#/services/session';

import { checkUnfinishedPayment } from './resolvePayment';

/**
 * Confirms an order whose response was lost, as the customer might place it again otherwise. If
 * there is none, an unfinished payment is checked. Returns true if an order was confirmed.
 */
export async function resolveUnconfirmedOrder(): Promise<boolean> {
  const order = await findUnconfirmedOrder();
  if (!order) return (await checkUnfinishedPayment()) === 'paid';
  // Without the order’s token, there are no details to load.
  store.dispatch(startOrderConfirmation());
  store.dispatch(setOrderConfirmationLoader());
  navigate('Thanks');
  clearOrderedCart(order.cartId);
  await clearUnconfirmedOrder();
  return true;
}
