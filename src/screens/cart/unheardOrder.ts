import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { awaitOrderConfirmation, setOrderConfirmationLoader } from '#/core/store/orderConfirmation';
import { isOrderedUnheard } from '#/services/cart';
import { clearCurrentCartData } from '#/services/session';

import { settleOpenPayment } from './openPayment';

/**
 * Tells a shopper whose order went through without an answer that it is on its way: an empty cart
 * alone would have it ordered again. One that was left unpaid gives its goods back. Tells whether
 * there was an order.
 */
export async function confirmUnheardOrder(): Promise<boolean> {
  if (!(await isOrderedUnheard())) return (await settleOpenPayment()) === 'paid';
  // Nobody knows its token, so there are no details to wait for.
  store.dispatch(awaitOrderConfirmation());
  store.dispatch(setOrderConfirmationLoader());
  navigate('Thanks');
  clearCurrentCartData();
  return true;
}
