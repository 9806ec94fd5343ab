/*
 * Shows the shipments of an order with their status and delivery time. A link made by trackingUrl
 * carries the order ID and leads straight to them. Otherwise guestPage shows a form for an order
 * number and a mobile number, and puts the result below that form once it is sent. Both ways end
 * in shipmentsOf.
 */
import { normalizeCode } from '#/core/format/input';

import type { RequestContext } from '../../http/requestContext';
import { html, page } from '../../http/page';
import { normalizeMobile } from '../../shop/customers';
import { findOrder, orders } from '../../shop/orders';
import type { Order } from '../../shop/orders/order';
import { statusLabelOf } from '../../shop/orders/shipmentStatus';
import type { Text } from '../../shop/types';
import type { WebContext } from './webContext';

/** Works without signing in, because the URL contains the secret order ID. */
export const trackingUrl = ({ id, country }: Order, { websiteOrigin, language }: RequestContext) =>
  `${websiteOrigin}/web/${country}/${language}/track-order?order=${id}`;

export function trackingPage(context: WebContext) {
  const { shop, query, language, isApp } = context;
  const order = orders(shop).get(query.order ?? '');
  // An unknown ID isn't an error: the visitor can still find the order with the form.
  if (!order) return guestPage(context);
  return page(
    { title: order.reference, language, isBare: isApp },
    html`${shipmentsOf(order, context)}`,
  );
}

/** Finds an order by its number, or that of a shipment, and the recipient’s mobile number. */
function guestPage(context: WebContext) {
  const { shop, query, language, isApp } = context;
  const { reference = '', mobile = '' } = query;
  const number = normalizeCode(reference);
  // Without a mobile number there is no search, so the first visit shows just the form, without
  // the message that nothing was found.
  const order =
    mobile &&
    findOrder(shop, ({ reference: orderNumber, shipments, receiver, country }) => {
      // Customers may enter the number of a single shipment instead, and still see the whole
      // order.
      const numbers = [orderNumber, ...shipments.map((shipment) => shipment.number)];
      // Both telephone numbers are normalized for the country of the order, which may differ from
      // the country in the URL.
      const telephone = normalizeMobile(receiver.telephone, country);
      return numbers.includes(number) && telephone === normalizeMobile(mobile, country);
    });

  // The form has no method, so the browser sends it as a GET request whose fields replace the old
  // query. The hidden field keeps isApp from getting lost, with '1' as the value that webRoute
  // looks for.
  return page(
    { title: texts.title[language], language, isBare: isApp },
    html`<form>
        <input type="hidden" name="isApp" value="${isApp ? '1' : '0'}" />
        <label>
          ${texts.reference[language]}
          <input name="reference" value="${reference}" required />
        </label>
        <label>
          ${texts.mobile[language]}
          <input name="mobile" type="tel" value="${mobile}" required />
        </label>
        <button>${texts.show[language]}</button>
      </form>
      ${mobile && !order ? html`<p>${texts.notFound[language]}</p>` : ''}
      ${order ? shipmentsOf(order, context) : ''}`,
  );
}

/**
 * Until a delivery day is set, the expected one is shown. The bdi element keeps day and time in
 * order within Arabic text.
 */
const shipmentsOf = ({ shipments }: Order, { language }: WebContext) =>
  shipments.map(
    (shipment) =>
      html`<div class="card">
        <strong>${shipment.number}</strong>
        <div>${statusLabelOf(language, shipment)}</div>
        <div class="muted">
          <bdi dir="ltr">${shipment.day ?? shipment.expectedOn} ${shipment.time ?? ''}</bdi>
        </div>
      </div>`,
  );

const texts = {
  title: { en: 'Track your order', ar: 'تتبع طلبك' },
  reference: { en: 'Order number', ar: 'رقم الطلب' },
  mobile: { en: 'Recipient’s mobile number', ar: 'رقم هاتف المستلم' },
  show: { en: 'Show', ar: 'عرض' },
  notFound: {
    en: 'We couldn’t find an order with this order number and mobile number.',
    ar: 'لا يوجد طلب بهذا الرقم مرتبط برقم الهاتف هذا.',
  },
} satisfies Record<string, Text>;
