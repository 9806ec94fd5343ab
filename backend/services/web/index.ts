import { restService } from '../../http/rest';
import type { RestContext } from '../../http/rest';
import { allProducts } from '../../shop/catalogue';
import { ApiError } from '../../shop/state';
import { accountPage, installationPage, orderPage, submitAccountForm } from './account';
import { webRoute } from './webContext';
import { exchangeCode, authorize, authorizationPage } from './identity';
import { choosePassword, passwordPage } from './password';
import { informationPage, productPage, storesPage } from './publicPages';
import { trackingPage } from './tracking';

/** The pages of the website that the app opens. */
export const webService = restService('web', '/web', {
  'GET /reset-password': passwordPage,
  'POST /reset-password': choosePassword,
  'GET /identity/:provider': authorizationPage,
  'POST /identity/:provider': authorize,
  'POST /identity/:provider/token': exchangeCode,
  'GET /s/:code': expandLink,

  'GET /help/': (context) => helpPage({ ...context, params: { language: 'en' } }, 'faq'),
  'GET /help/:language': (context) => helpPage(context, 'faq'),
  'GET /help/:language/:page': (context) => helpPage(context, context.params.page),

  'GET /:country/:language/p/:key': webRoute(productPage),
  'GET /:country/:language/stores': webRoute(storesPage),
  'GET /:country/:language/track-order': webRoute(trackingPage),
  'GET /:country/:language/my-account/:id': webRoute(accountPage),
  'POST /:country/:language/my-account/:id': webRoute(submitAccountForm),
  'GET /:country/:language/orders/:reference': webRoute(orderPage),
  'GET /:country/:language/order/scheduleInstallation': webRoute(installationPage),
  'POST /:country/:language/order/scheduleInstallation': webRoute(submitAccountForm),
  'GET /:country/:language/:page': webRoute(informationPage),
});

/** Help pages are the same in all countries. */
const helpPage = (context: RestContext, page = '') =>
  webRoute(informationPage)({ ...context, params: { ...context.params, country: 'ae', page } });

/** Resolves short links: the code is a kind of product, e.g. "sofa". */
function expandLink({ shop, params, origin }: RestContext) {
  const product = allProducts(shop).find(({ kind }) => kind === params.code);
  if (!product) throw new ApiError('This link has expired', 404);
  return Response.redirect(`${origin}/web/ae/en/p/${product.urlKey}`);
}
