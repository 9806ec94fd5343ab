import { restService } from '../../frame/rest';
import type { RestCall } from '../../frame/rest';
import { allProducts } from '../../shop/catalogue';
import { Refusal } from '../../shop/state';
import { accountPage, installationPage, orderPage, takeNote } from './account';
import { onSite } from './call';
import { exchangeCode, identify, identityPage } from './identity';
import { choosePassword, passwordPage } from './password';
import { informationPage, productPage, storesPage } from './publicPages';
import { trackingPage } from './tracking';

/** The retailer's web site, as far as the app opens it. */
export const webService = restService('web', '/web', {
  'GET /reset-password': passwordPage,
  'POST /reset-password': choosePassword,
  'GET /identity/:provider': identityPage,
  'POST /identity/:provider': identify,
  'POST /identity/:provider/token': exchangeCode,
  'GET /s/:code': expandLink,

  'GET /help/': (call) => helpPage({ ...call, params: { language: 'en' } }, 'faq'),
  'GET /help/:language': (call) => helpPage(call, 'faq'),
  'GET /help/:language/:page': (call) => helpPage(call, call.params.page),

  'GET /:country/:language/p/:key': onSite(productPage),
  'GET /:country/:language/stores': onSite(storesPage),
  'GET /:country/:language/track-order': onSite(trackingPage),
  'GET /:country/:language/my-account/:id': onSite(accountPage),
  'POST /:country/:language/my-account/:id': onSite(takeNote),
  'GET /:country/:language/orders/:reference': onSite(orderPage),
  'GET /:country/:language/order/scheduleInstallation': onSite(installationPage),
  'POST /:country/:language/order/scheduleInstallation': onSite(takeNote),
  'GET /:country/:language/:page': onSite(informationPage),
});

/** The same in every country. */
const helpPage = (call: RestCall, page = '') =>
  onSite(informationPage)({ ...call, params: { ...call.params, country: 'ae', page } });

/** Short links: "sofa" leads to one, any other has expired. */
function expandLink({ shop, params, origin }: RestCall) {
  const product = allProducts(shop).find(({ kind }) => kind === params.code);
  if (!product) throw new Refusal('This link has expired', 404);
  return Response.redirect(`${origin}/web/ae/en/p/${product.urlKey}`);
}
