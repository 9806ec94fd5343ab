import type { RestContext } from '../../http/rest';
import { asString } from '../responses';
import { requireFields } from './fields';
import { openPaymentPage } from './pages';

/** Creates a payment page, and returns its URL in the provider’s format. */
const createCheckout =
  (provider: string, toResponse: (url: string) => object, fields = ['orderToken', 'appType']) =>
  (context: RestContext) => {
    requireFields(context.body, fields);
    return toResponse(openPaymentPage(context, asString(context.body.orderToken), provider));
  };

/** Local payment networks are opened directly, with the order token in the URL. */
const redirectToPage = (provider: string) => (context: RestContext) => {
  // The token is encoded twice.
  const { orderToken } = JSON.parse(decodeURIComponent(context.query.orderToken ?? ''));
  return Response.redirect(openPaymentPage(context, asString(orderToken), provider));
};

/** Payment methods with a page hosted by their provider. */
export const checkoutRoutes = {
  'POST /gateway/v2/tamara/checkout': createCheckout('tamara', (page) => ({ checkout_url: page })),
  'POST /gateway/v2/tabby/checkout': createCheckout('tabby', (page) => ({ web_url: page })),
  'POST /gateway/v2/cashew/checkout': createCheckout('cashew', (page) => ({ redirectUrl: page })),
  'POST /gateway/v2/tapMobile/app-purchase': createCheckout(
    'tap',
    (url) => ({ transaction: { url } }),
    ['orderToken'],
  ),
  'GET /omannetV2/index.html': redirectToPage('oman_net'),
  'GET /benefit/index.html': redirectToPage('benefit'),
};
