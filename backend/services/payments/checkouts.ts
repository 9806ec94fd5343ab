import type { RestContext } from '../../http/rest';
import { createPaymentPage } from '../../shop/payments/pages';
import { asString } from '../responses';
import { paymentPageUrl } from './pages';

/** Opens a provider's page for an order, and tells its address in the provider's own way. */
const createCheckout =
  (provider: string, toResponse: (url: string) => object) =>
  ({ shop, body, origin }: RestContext) =>
    toResponse(
      paymentPageUrl(createPaymentPage(shop, asString(body.orderToken), provider), origin),
    );

/** Local networks have a page of their own; its address tells the order. */
const redirectToPage =
  (provider: string) =>
  ({ shop, query, origin }: RestContext) => {
    // It is encoded twice on its way here.
    const { orderToken } = JSON.parse(decodeURIComponent(query.orderToken ?? ''));
    const page = createPaymentPage(shop, asString(orderToken), provider);
    return Response.redirect(paymentPageUrl(page, origin));
  };

/** The ways to pay whose provider takes the money on a page of its own. */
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
