import { parse as parseCookies } from 'hono/utils/cookie';

import { html, page } from '../../http/page';
import { restService } from '../../http/rest';
import type { RestContext } from '../../http/rest';
import { withLocale } from '../../http/requestContext';
import { allProducts } from '../../shop/catalogue';
import { customerOf } from '../../shop/customers';
import { exchangeCode, authorize, authorizationPage } from './identity';
import { choosePassword, passwordPage } from './password';
import { findPage } from './pages';

/** The pages of the website that the app opens. */
export const webService = restService('web', '/web', {
  'GET /reset-password': passwordPage,
  'POST /reset-password': choosePassword,
  'GET /identity/:provider': authorizationPage,
  'POST /identity/:provider': authorize,
  'POST /identity/:provider/token': exchangeCode,

  /** Short links: the code is a kind of product, e.g. "sofa". */
  'GET /s/:code': ({ shop, params, origin }) => {
    const product = allProducts(shop).find(({ kind }) => kind === params.code);
    return Response.redirect(`${origin}/web/ae/en/p/${product?.urlKey}`);
  },
  /** Shared products open in the web app. */
  'GET /:country/:language/p/:key': ({ params, origin }) =>
    Response.redirect(`${origin}/${params.country}/${params.language}/p/${params.key}`),

  'GET /*': websitePage,
});

/** For example "/web/ae/en/stores", or "/web/faq/en" for the help page. */
function websitePage(context: RestContext) {
  const { shop, request, query } = context;
  const path = new URL(request.url).pathname.split('/');
  const { country, language } = withLocale(context, { country: path[2], language: path[3] });
  const name = path.findLast((segment) => segment && segment !== language) ?? '';
  const { title, intro, sections = [] } = findPage(name, country);
  // The app signs its customer in with a cookie.
  const { _ut: bearer = '' } = parseCookies(request.headers.get('cookie') ?? '');
  const customer = customerOf({ shop, bearer });

  return page(
    { title: title[language], language, isBare: query.isApp === '1' },
    html`${customer ? html`<p class="muted">${customer.email}</p>` : ''}
    ${intro ? html`<p>${intro[language]}</p>` : ''}
    ${sections.map(
      ({ heading, text }) =>
        html`<h2>${heading[language]}</h2>
          <p class="lines">${text[language]}</p>`,
    )}`,
  );
}
