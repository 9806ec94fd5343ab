import type { Call } from '../../frame/call';
import { html, page } from '../../frame/page';
import { plainMobile } from '../../shop/customers';
import { findOrder, orders } from '../../shop/orders';
import type { Order } from '../../shop/orders/order';
import { stationIn } from '../../shop/orders/stations';
import type { Text } from '../../shop/types';
import type { WebCall } from './call';

/** Where an order is followed. Whoever was told the address may, in whatever browser it opens. */
export const trackingAddress = ({ id, country }: Order, { origin, language }: Call) =>
  `${origin}/web/${country}/${language}/track-order?order=${id}`;

export function trackingPage(call: WebCall) {
  const { shop, query, language, isApp } = call;
  const order = orders(shop).get(query.order ?? '');
  if (!order) return guestPage(call);
  return page(
    { title: order.reference, language, isBare: isApp },
    html`${shipmentsOf(order, call)}`,
  );
}

/** A guest opens an order by its number and the receiver's mobile number. */
function guestPage(call: WebCall) {
  const { shop, query, language, isApp } = call;
  const { reference = '', mobile = '' } = query;
  const digits = plainMobile(mobile);
  const order =
    digits &&
    findOrder(
      shop,
      ({ reference: number, receiver }) =>
        number === reference.trim().toUpperCase() && plainMobile(receiver.telephone) === digits,
    );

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
          <input name="mobile" inputmode="tel" value="${mobile}" required />
        </label>
        <button>${texts.show[language]}</button>
      </form>
      ${mobile && !order ? html`<p>${texts.unknown[language]}</p>` : ''}
      ${order ? shipmentsOf(order, call) : ''}`,
  );
}

const shipmentsOf = ({ shipments }: Order, { language }: WebCall) =>
  shipments.map(
    (shipment) =>
      html`<div class="card">
        <strong>${shipment.number}</strong>
        <div>${stationIn(language, shipment)}</div>
        <div class="quietly">
          <bdi dir="ltr">${shipment.day ?? shipment.expectedOn} ${shipment.time ?? ''}</bdi>
        </div>
      </div>`,
  );

const texts = {
  title: { en: 'Track your order', ar: 'تتبع طلبك' },
  reference: { en: 'Order number', ar: 'رقم الطلب' },
  mobile: { en: 'Mobile number of the receiver', ar: 'رقم هاتف المستلم' },
  show: { en: 'Show', ar: 'عرض' },
  unknown: {
    en: 'We do not know this order number together with this mobile number.',
    ar: 'لا يوجد طلب بهذا الرقم مرتبط برقم الهاتف هذا.',
  },
} satisfies Record<string, Text>;
