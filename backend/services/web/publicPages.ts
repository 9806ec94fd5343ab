/*
 * Renders pages about the shop and its products for the country and language in the web context.
 * Route parameters pick the information page and the product, and a parameter without a match
 * gives the shared 404 page. The isApp flag is passed on as isBare, because the app shows its own
 * bars around the page.
 */
import { html, page } from '../../http/page';
import { allProducts } from '../../shop/catalogue';
import { currencies } from '../../shop/money';
import { storesIn } from '../../shop/stores';
import { notFound } from './webContext';
import type { WebContext } from './webContext';
import { informationPages } from './informationPages';

export function informationPage(context: WebContext) {
  const { params, language, isApp } = context;
  const content = informationPages[params.page ?? ''];
  if (!content) return notFound(context);
  return page(
    { title: content.title[language], language, isBare: isApp },
    html`${content.sections.map(
      ({ heading, text }) =>
        html`<h2>${heading[language]}</h2>
          <p>${text[language]}</p>`,
    )}`,
  );
}

/**
 * A country without stores gives a page with just the title. The telephone link is forced to
 * left-to-right so that its digits and plus sign keep their order on Arabic pages.
 */
export const storesPage = ({ country, language, isApp }: WebContext) =>
  page(
    { title: language === 'ar' ? 'متاجرنا' : 'Our stores', language, isBare: isApp },
    html`${storesIn(country).map(
      ({ name, address, hours, telephone }) =>
        html`<div class="card">
          <strong>${name[language]}</strong>
          <div>${address[language]}</div>
          <div>${hours[language]}</div>
          <a href="tel:${telephone}" dir="ltr">${telephone}</a>
        </div>`,
    )}`,
  );

/** Opened by shared product links if the app isn’t installed. */
export function productPage(context: WebContext) {
  const { shop, params, country, language, isApp } = context;
  const product = allProducts(shop).find(({ urlKey }) => urlKey === params.key);
  if (!product) return notFound(context);
  // Both links share this path: ae, en and the key oak-desk give ae/en/p/oak-desk, which follows
  // either the app's scheme or a slash.
  const path = `${country}/${language}/p/${product.urlKey}`;
  // Phones with the app open the universal link in it. Otherwise it opens the web app.
  const appUrl = isApp ? `dovuziroroz://app/${path}` : `/${path}`;
  // The price is formatted in English for both languages, so 1299 appears as 1,299 on the Arabic
  // page too.
  return page(
    { title: product.name[language], language, isBare: isApp },
    html`<img src="${product.images[0]}" alt="" width="640" height="640" />
      <h2>${currencies[country]} ${product.prices[country].special.toLocaleString('en')}</h2>
      <p>${product.description[language]}</p>
      <p><a href="${appUrl}">${language === 'ar' ? 'افتح في التطبيق' : 'Open in the app'}</a></p>`,
  );
}
