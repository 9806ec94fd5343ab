import { restService } from '../frame/rest';

/** The payments gateway. Orders that are paid at the door, or need no payment, never come here. */
export const paymentsService = restService('payments', '/payments', {
  /** What happened on the way through a payment page. */
  'POST /gateway/logs/push': ({ shop, body }) => {
    shop.log(`Payment: ${Object.keys(body).join(', ')}`);
    return { success: true };
  },
});
