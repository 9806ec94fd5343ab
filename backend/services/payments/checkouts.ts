import type { RestContext } from '../../http/rest';
import { createPaymentPage } from '../../shop/payments/pages';
import { asString } from '../responses';
import { paymentPageUrl } from './pages';

/** Creates a payment page, and returns its URL in the provider’s format. */
const createCheckout =
  (provider: string, toResponse: (url: string) => object) =>
  ({ shop, body, origin }: RestContext) =>
    toResponse(
      paymentPageUrl(createPaymentPage(shop, asString(body.orderToken), provider), origin),
    );

/** Local payment networks are opened directly, with the order token in the URL. */
const redirectToPage =
  (provider: string) =>
  ({ shop, query, origin }: RestContext) => {
    // The token is encoded twice.
    const { orderToken } = JSON.parse(decodeURIComponent(query.orderToken ?? ''));
    const page = createPaymentPage(shop, asString(orderToken), provider);
    return Response.redirect(paymentPageUrl(page, origin));
  };

/** Payment methods with a page hosted by their provider. */
export const checkoutRoutes = {
  'POST /gateway/v2/tamara/checkout': createCheckout('tamara', (page) => ({ checkout_url: page })),
  'POST /gateway/v2/tabby/checkout': createCheckout('tabby', (page) => ({ web_url: page })),
  'POST /gateway/v2/cashew/checkout': createCheckout('cashew', (page) => ({ redirectUrl: page })),
  'POST /gateway/v2/tapMobile/app-purchase': createCheckout('tap', (url) => ({
    transaction: { url },
  })),
  'GET /omannetV2/index.html': redirectToPage('oman_net'),
  'GET /benefit/index.html': redirectToPage('benefit'),
};
