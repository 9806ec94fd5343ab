/*
 * Builds the account pages that the app opens: orders, a single order, and forms for reviews and
 * installation dates. The pages look up the customer from the request and either show content or
 * ask to sign in, except for information pages, which are open to all. A form posts back to its
 * own address, and the submission finds the order through the ref in the query and passes the
 * answers to customer care. Inside the app, pages are rendered bare.
 */
import { html, page } from '../../http/page';
import { sumOf } from '../../shop/bill';
import { customerOf } from '../../shop/customers';
import { currencies, fromMinorUnits } from '../../shop/money';
import { findOwnOrder, ordersOf } from '../../shop/orders';
import type { Order } from '../../shop/orders/order';
import { statusLabelOf } from '../../shop/orders/shipmentStatus';
import { CUSTOMER_CARE, send } from '../../shop/outbox';
import type { Text } from '../../shop/types';
import { notFound } from './webContext';
import type { WebContext } from './webContext';
import { informationPages } from './informationPages';
import { informationPage } from './publicPages';

/**
 * One entry point for several pages, chosen by params.id. Information pages are checked first, so
 * an id in both tables would open the information page.
 */
export function accountPage(context: WebContext) {
  const { params, country, language, isApp } = context;
  // Information pages don’t require sign-in.
  if (params.id && params.id in informationPages) {
    // The id is passed on as params.page, with the rest of the context unchanged.
    return informationPage({ ...context, params: { ...params, page: params.id } });
  }
  const customer = customerOf(context);
  // A missing or unknown id falls back to the orders title, and with it to the order list.
  const title = titles[params.id ?? ''] ?? titles.orders;
  const pageOptions = { title: title[language], language, isBare: isApp };
  if (!customer) return page(pageOptions, html`<p>${texts.signIn[language]}</p>`);
  // Compares the title objects themselves, so unknown ids that fell back above also count as the
  // order list.
  if (title !== titles.orders) {
    // Without a matching order, the card is left out but the form is still shown.
    const order = findOwnOrder(context, context.query.ref ?? '');
    return page(pageOptions, html`${order ? orderCard(order, context) : ''} ${noteForm(context)}`);
  }

  const orders = ordersOf(context, country);
  return page(
    pageOptions,
    html`${orders.length === 0 ? html`<p>${texts.noOrders[language]}</p>` : ''}
    ${orders.map((order) => orderCard(order, context))}`,
  );
}

/**
 * Signed-out visitors and customers asking for an order that isn't theirs get the same "not found"
 * page.
 */
export function orderPage(context: WebContext) {
  const { params, language, isApp } = context;
  const order = customerOf(context) && findOwnOrder(context, params.reference ?? '');
  if (!order) return notFound(context);
  return page({ title: order.reference, language, isBare: isApp }, orderCard(order, context));
}

/** Sends a review or an installation date to customer care. */
export function submitAccountForm(context: WebContext) {
  const { shop, params, query, body, language, isApp } = context;
  // The forms don't contain the order reference. It comes from the query, which a form without an
  // action keeps when it's posted.
  const order = customerOf(context) && findOwnOrder(context, query.ref ?? '');
  if (!order) return notFound(context);
  // Posts without a known id count as installation requests.
  const formTitle = titles[params.id ?? 'installation'] ?? titles.installation;
  if (params.id === 'delivery-review') {
    // One review covers the whole order, so every shipment is marked, directly on the stored
    // order.
    for (const shipment of order.shipments) shipment.isRated = true;
  }
  // Blank answers are dropped: 5 stars without remarks gives "5", and with remarks "Great" it
  // gives "5 - Great". Field names are lost, so the order of the inputs in the form decides how
  // the message reads.
  const values = Object.values(body).filter(Boolean).join(' - ');
  // Customer care gets the English title whatever language the customer uses; the confirmation
  // page below follows the customer's language.
  send(shop, CUSTOMER_CARE, `${formTitle.en}, order ${order.reference}: ${values}`);
  return page(
    { title: formTitle[language], language, isBare: isApp },
    html`<p>${texts.thanks[language]}</p>`,
  );
}

/**
 * Doesn't look up an order. The form is shown to any signed-in customer, and the order is checked
 * when it's submitted.
 */
export function installationPage(context: WebContext) {
  const { language, isApp } = context;
  const pageOptions = { title: titles.installation[language], language, isBare: isApp };
  return page(
    pageOptions,
    customerOf(context) ? noteForm(context, 'date') : html`<p>${texts.signIn[language]}</p>`,
  );
}

/**
 * The kind selects both the label and the first input, so its values must also be keys of texts.
 * With no action attribute, the browser posts to the current address, query included.
 */
const noteForm = ({ language }: WebContext, kind: 'stars' | 'date' = 'stars') =>
  html`<form method="post">
    <label>
      ${texts[kind][language]}
      ${
        kind === 'date'
          ? html`<input name="day" type="date" required />`
          : html`<input name="stars" type="number" min="1" max="5" value="5" required />`
      }
    </label>
    <label>${texts.remarks[language]} <input name="remarks" maxlength="500" /></label>
    <button>${texts.send[language]}</button>
  </form>`;

/**
 * Makes one table row for each order line. Status belongs to the shipment, so lines that ship
 * together show the same one. Currency and decimals follow the country of the order, not that of
 * the request.
 */
const orderCard = ({ reference, country, bill, shipments }: Order, { language }: WebContext) =>
  html`<div class="card">
    <strong>${reference}</strong>
    <span class="muted">${currencies[country]} ${fromMinorUnits(sumOf(bill), country)}</span>
    <table>
      ${shipments.flatMap((shipment) =>
        shipment.lines.map(
          ({ name, qty }) =>
            html`<tr>
              <td>${qty} × ${name[language]}</td>
              <td>${statusLabelOf(language, shipment)}</td>
            </tr>`,
        ),
      )}
    </table>
  </div>`;

/**
 * Keyed by the id in the address. The second part of the type guarantees the two entries used as
 * fallbacks, while other ids may be absent.
 */
const titles: Record<string, Text> & Record<'orders' | 'installation', Text> = {
  orders: { en: 'Your orders', ar: 'طلباتك' },
  installation: { en: 'Choose an installation date', ar: 'اختر يوماً للتركيب' },
  'delivery-review': { en: 'How was the delivery?', ar: 'كيف كان التوصيل؟' },
  'product-review': { en: 'How do you like your product?', ar: 'ما رأيك بالمنتج؟' },
  'seller-review': { en: 'How was the seller?', ar: 'كيف كان البائع؟' },
};

/**
 * Using satisfies checks that each text has both languages but keeps the exact keys, so
 * texts[kind] in noteForm is checked by the compiler.
 */
const texts = {
  signIn: {
    en: 'Please sign in to the app to see this page.',
    ar: 'يرجى تسجيل الدخول إلى التطبيق لعرض هذه الصفحة.',
  },
  noOrders: { en: 'You have no orders yet.', ar: 'ليس لديك طلبات بعد.' },
  stars: { en: 'Rating, from 1 to 5 stars', ar: 'النجوم من 1 إلى 5' },
  date: { en: 'Day', ar: 'اليوم' },
  remarks: { en: 'Anything else?', ar: 'هل من شيء آخر؟' },
  send: { en: 'Send', ar: 'إرسال' },
  thanks: { en: 'Thank you! We’ve received your response.', ar: 'شكراً لك. وصلنا ردك.' },
} satisfies Record<string, Text>;
