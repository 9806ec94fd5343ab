import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';
import { warningToast } from '#/core/report';
import { getOrderData } from '#/services/orders';

const texts = {
  en: 'To see your order, go back to the browser where you started to pay.',
  ar: 'لرؤية طلبك، ارجع إلى المتصفح الذي بدأت الدفع فيه.',
};

/**
 * For customers who return from a payment in another browser, for example because their bank’s app opens the default
 * one. Some providers add the order’s token to the URL.
 */
export function showOrderFromOtherBrowser({ searchParams }: URL) {
  const orderToken = searchParams.get('token');
  // Anyone could have written the message in the URL.
  if (!orderToken) return warningToast(texts[store.getState().auth.language]);
  store.dispatch(startOrderConfirmation(orderToken));
  void getOrderData(orderToken);
  navigate('Thanks');
}
