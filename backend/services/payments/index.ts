import { restService } from '../../http/rest';
import { bankRoutes } from './banks';
import { brandRoutes } from './brands';
import { cardRoutes } from './cards';
import { checkoutRoutes } from './checkouts';
import { pageRoutes } from './pages';
import { applePayRoutes } from './applePay';

/** The payment gateway and the hosted pages of its providers. */
export const paymentsService = restService('payments', '/payments', {
  ...cardRoutes,
  ...brandRoutes,
  ...checkoutRoutes,
  ...bankRoutes,
  ...pageRoutes,
  ...applePayRoutes,

  /** Logs the navigation events of payment pages. */
  'POST /gateway/logs/push': ({ shop, body }) => {
    shop.log(`Payment: ${Object.keys(body).join(', ')}`);
  },

  /** Returns the client’s IP address. */
  'GET /ip': () => ({ ip: '127.0.0.1' }),
});
