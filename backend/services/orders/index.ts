import { text } from '../../data/text';
import { restService } from '../../http/rest';
import type { RestContext } from '../../http/rest';
import { requireCustomer } from '../../shop/customers';
import { DAY, addDays } from '../../shop/days';
import { daysFrom, timeSlotsOn } from '../../shop/delivery';
import {
  findOrderByToken,
  findOwnOrder,
  findOwnShipment,
  findShipment,
  orders,
  ordersOf,
  storeOrdersOf,
} from '../../shop/orders';
import type { ShipmentWithOrder } from '../../shop/orders';
import { isPaid } from '../../shop/orders/paying';
import { addAnswer, addQuestion, questionsOn } from '../../shop/orders/questions';
import { confirmDelivery, reschedule, statusDetailsOf } from '../../shop/orders/shipmentStatus';
import { CUSTOMER_CARE, send } from '../../shop/outbox';
import { ApiError } from '../../shop/state';
import { countryOf, requireFound, asString, withResultCode } from '../responses';
import { requireServiceToken } from '../serviceTokens';
import { reschedulePage } from '../web/reschedule';
import { cancellations } from './cancellations';
import { toOrderDetails } from './confirmation';
import { createInvoicePdf } from './invoice';
import { invoiceUrl, toListItem, toOrderRecord, toTrackedShipment } from './records';
import { returns } from './returns';
import { reviews } from './reviews';

export const ordersService = restService('orders', '/orders', {
  'POST /webapi/v1/orders/list': withResultCode((call) => {
    const { body, shop } = call;
    const months = Math.abs(Number(body.range)) || 12;
    const since = new Date(shop.now());
    since.setMonth(since.getMonth() - months);
    const found = ownOrders(call).filter(({ createdAt }) => new Date(createdAt) >= since);
    const start = Number(body.start) || 0;
    const page = found.slice(start, start + (Number(body.limit) || 5));
    return {
      data: { orderList: page.map((order) => toListItem(order, call)), recordsTotal: found.length },
    };
  }),

  'POST /webapi/v1/orders/reference-details': withResultCode((call) => ({
    data: toOrderRecord(requireFound(findOwnOrder(call, asString(call.body.referenceNo))), call),
  })),

  'POST /webapi/v1/orders/track-order-by-mobile': withResultCode((call) => ({
    data: [...ownOrders(call), ...ownStoreOrders(call)]
      .flatMap((order) => order.shipments.map((shipment) => ({ order, shipment })))
      .filter(isUnderWay(call))
      .map((parcel) => toTrackedShipment(parcel, call)),
  })),

  'POST /webapi/v1/orders/shipment-tracking': withResultCode((call) => ({
    ShipmentDetails: toTrackedShipment(ownShipment(call), call),
  })),

  'POST /webapi/v1/orders/get-qa': withResultCode((call) => ({
    data: questionsOn(call.shop, ownShipment(call)).map(({ id, author, text, at, answers }) => ({
      qa_id: id,
      description: typeof text === 'string' ? text : text[call.language],
      created_by: author,
      created_at: at,
      is_replied: author !== 'customer' && answers.length === 0 ? '0' : '1',
      answers: answers.map((reply) => ({ description: reply.text, created_at: reply.at })),
    })),
  })),

  'POST /webapi/v1/orders/insert-order-qa': withResultCode((call) => {
    requireServiceToken(call, 'OMS_ACCESS_TOKEN');
    const { shop, body } = call;
    const parcel = requireFound(findShipment(shop, asString(body.reference_no)));
    const text = asString(body.qa_description);
    if (body.qa_type === '2') addAnswer(shop, parcel, asString(body.parent_id), text);
    else addQuestion(shop, parcel, text);
    return {};
  }),

  'POST /webapi/v1/orders/get-available-days': withResultCode((call) => {
    ownShipment(call);
    const today = addDays(call.shop.now(), 0);
    const days = daysFrom(asString(call.body.base_date), 7).filter((day) => day > today);
    return { data: { availableDates: days } };
  }),

  'POST /webapi/v1/orders/get-available-slot': withResultCode((call) => {
    ownShipment(call);
    const times = timeSlotsOn(asString(call.body.selected_date));
    return {
      data: {
        availableSlots: times.map((time) => {
          const [start, end] = time.split('-');
          return { start, end };
        }),
      },
    };
  }),

  'POST /webapi/v1/orders/delivery-reschdule': withResultCode((call) => {
    const { selected_date: day, selected_slot: slot } = call.body;
    const { start, end } = Object(slot);
    reschedule(call.shop, ownShipment(call), asString(day), `${start}-${end}`);
    return {};
  }),

  'POST /webapi/v1/orders/invoice': withResultCode((call) => {
    const { order, shipment } = requireFound(findOwnShipment(call, call.query.reference_no ?? ''));
    return { data: invoiceUrl(order, shipment, call) };
  }),

  'GET /invoices/:order/:file': async ({ shop, params }) => {
    const order = orders(shop).get(params.order ?? '');
    const shipment = order?.shipments.find(({ number }) => `${number}.pdf` === params.file);
    if (!order || !shipment) return new Response('Not found', { status: 404 });
    return new Response(new Uint8Array(await createInvoicePdf({ order, shipment })), {
      headers: { 'content-type': 'application/pdf' },
    });
  },

  'POST /mobapi/v2/orders/details': (call) => {
    requireServiceToken(call, 'OMS_ACCESS_TOKEN');
    const order = findOrderByToken(call.shop, asString(call.body.order_token));
    if (!order || order.state === 'released') return { status: 'failure' };
    return { status: 'success', OrderDetails: toOrderDetails(order, call) };
  },

  'POST /mobapi/v2/orders/update-delivered': withResultCode((call) => {
    requireServiceToken(call, 'OMS_ACCESS_TOKEN_MOBILE');
    const number = Buffer.from(asString(call.body.order_token), 'base64').toString();
    confirmDelivery(call.shop, requireFound(findShipment(call.shop, number)));
    return {};
  }),

  'POST /api/v1/payments/verify-order-payment': withResultCode((call) => {
    requireServiceToken(call, 'OMS_ACCESS_TOKEN');
    const order = orders(call.shop).get(asString(call.body.order_id));
    return order && isPaid(order) ? {} : { code: 400, message: 'This order is not paid' };
  }),

  'POST /webapi/v1/callback': (call: RestContext) => {
    requireServiceToken(call, 'OMS_ACCESS_TOKEN');
    const [name, mobile, about] = [call.body.name, call.body.mobile, call.body.requestType].map(
      asString,
    );
    if (!name || !mobile)
      throw new ApiError(
        text('Please enter your name and mobile number', 'يرجى إدخال اسمك ورقم جوالك'),
      );
    send(call.shop, CUSTOMER_CARE, `Please call ${name} on ${mobile}: ${about}`);
    return { code: 100 };
  },

  ...cancellations,
  ...returns,
  ...reviews,
  ...reschedulePage,
});

const ownOrders = (call: RestContext) => ordersOf(call, countryOf(call));

/** What a store delivers; the rest was carried home from the till. */
function ownStoreOrders(call: RestContext) {
  const country = countryOf(call);
  const mobile = requireCustomer(call).mobiles[country];
  if (!mobile) return [];
  return storeOrdersOf(call.shop, mobile, country).filter(({ pickupNumber }) => pickupNumber);
}

const ownShipment = (call: RestContext): ShipmentWithOrder =>
  requireFound(findOwnShipment(call, asString(call.body.reference_no)));

/** Home shows what is still to come, and for a week what has arrived. */
const isUnderWay =
  ({ shop }: RestContext) =>
  ({ shipment }: ShipmentWithOrder) => {
    if (!shipment.deliveredAt) return Boolean(statusDetailsOf(shipment).next);
    return shop.now().getTime() - Date.parse(shipment.deliveredAt) < 7 * DAY;
  };
