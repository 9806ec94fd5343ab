import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { awaitOrderConfirmation, setOrderConfirmationLoader } from '#/core/store/orderConfirmation';
import { setAskedOrder } from '#/core/store/persistableData';
import { isOrderedUnheard } from '#/services/cart';

/**
 * Tells a shopper whose order went through without an answer that it is on its way: an empty cart
 * alone would have it ordered again. Gives whether there was such an order.
 */
export function confirmUnheardOrder(): boolean {
  if (!isOrderedUnheard()) return false;
  store.dispatch(setAskedOrder());
  // Nobody knows its token, so there are no details to wait for.
  store.dispatch(awaitOrderConfirmation());
  store.dispatch(setOrderConfirmationLoader());
  navigate('Thanks');
  return true;
}
