import { restService } from '../../http/rest';
import { bankRoutes } from './banks';
import { brandRoutes } from './brands';
import { cardRoutes } from './cards';
import { checkoutRoutes } from './checkouts';
import { pageRoutes } from './pages';
import { applePayRoutes } from './applePay';

/**
 * The payments gateway, and the pages of the providers behind it. Orders that are paid at the door,
 * or need no payment, never come here.
 */
export const paymentsService = restService('payments', '/payments', {
  ...cardRoutes,
  ...brandRoutes,
  ...checkoutRoutes,
  ...bankRoutes,
  ...pageRoutes,
  ...applePayRoutes,

  /** What happened on the way through a payment page. */
  'POST /gateway/logs/push': ({ shop, body }) => {
    shop.log(`Payment: ${Object.keys(body).join(', ')}`);
    return { success: true };
  },

  /** Tells callers their own address. */
  'GET /ip': () => ({ ip: '127.0.0.1' }),
});
