import { text } from '../../data/text';
import { restService } from '../../frame/rest';
import type { RestCall } from '../../frame/rest';
import { requireCustomer } from '../../shop/customers';
import { DAY, dayAfter } from '../../shop/days';
import { daysFrom, timesOn } from '../../shop/delivery';
import {
  findOrderByToken,
  findOwnOrder,
  findOwnShipment,
  findShipment,
  orders,
  ordersOf,
  storeOrdersOf,
} from '../../shop/orders';
import type { Parcel } from '../../shop/orders';
import { isPaid } from '../../shop/orders/paying';
import { answer, ask, questionsOn } from '../../shop/orders/questions';
import { confirmArrival, reschedule, stationOf } from '../../shop/orders/stations';
import { CUSTOMER_CARE, send } from '../../shop/outbox';
import { Refusal } from '../../shop/state';
import { countryOf, requireFound, textOf, withCode } from '../answers';
import { requireService } from '../serviceTokens';
import { reschedulePage } from '../web/reschedule';
import { cancellations } from './cancellations';
import { toOrderDetails } from './confirmation';
import { writeInvoice } from './invoice';
import { invoiceAddress, toListItem, toOrderRecord, toTracked } from './records';
import { returns } from './returns';
import { reviews } from './reviews';

export const ordersService = restService('orders', '/orders', {
  'POST /webapi/v1/orders/list': withCode((call) => {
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

  'POST /webapi/v1/orders/reference-details': withCode((call) => ({
    data: toOrderRecord(requireFound(findOwnOrder(call, textOf(call.body.referenceNo))), call),
  })),

  'POST /webapi/v1/orders/track-order-by-mobile': withCode((call) => ({
    data: [...ownOrders(call), ...ownStoreOrders(call)]
      .flatMap((order) => order.shipments.map((shipment) => ({ order, shipment })))
      .filter(isUnderWay(call))
      .map((parcel) => toTracked(parcel, call)),
  })),

  'POST /webapi/v1/orders/shipment-tracking': withCode((call) => ({
    ShipmentDetails: toTracked(ownShipment(call), call),
  })),

  'POST /webapi/v1/orders/get-qa': withCode((call) => ({
    data: questionsOn(call.shop, ownShipment(call)).map(({ id, by, text, at, answers }) => ({
      qa_id: id,
      description: typeof text === 'string' ? text : text[call.language],
      created_by: by,
      created_at: at,
      is_replied: by !== 'customer' && answers.length === 0 ? '0' : '1',
      answers: answers.map((reply) => ({ description: reply.text, created_at: reply.at })),
    })),
  })),

  'POST /webapi/v1/orders/insert-order-qa': withCode((call) => {
    requireService(call, 'OMS_ACCESS_TOKEN');
    const { shop, body } = call;
    const parcel = requireFound(findShipment(shop, textOf(body.reference_no)));
    const text = textOf(body.qa_description);
    if (body.qa_type === '2') answer(shop, parcel, textOf(body.parent_id), text);
    else ask(shop, parcel, text);
    return {};
  }),

  'POST /webapi/v1/orders/get-available-days': withCode((call) => {
    ownShipment(call);
    const today = dayAfter(call.shop.now(), 0);
    const days = daysFrom(textOf(call.body.base_date), 7).filter((day) => day > today);
    return { data: { availableDates: days } };
  }),

  'POST /webapi/v1/orders/get-available-slot': withCode((call) => {
    ownShipment(call);
    const times = timesOn(textOf(call.body.selected_date));
    return {
      data: {
        availableSlots: times.map((time) => {
          const [start, end] = time.split('-');
          return { start, end };
        }),
      },
    };
  }),

  'POST /webapi/v1/orders/delivery-reschdule': withCode((call) => {
    const { selected_date: day, selected_slot: slot } = call.body;
    const { start, end } = Object(slot);
    reschedule(call.shop, ownShipment(call), textOf(day), `${start}-${end}`);
    return {};
  }),

  'POST /webapi/v1/orders/invoice': withCode((call) => {
    const { order, shipment } = requireFound(findOwnShipment(call, call.query.reference_no ?? ''));
    return { data: invoiceAddress(order, shipment, call) };
  }),

  'GET /invoices/:order/:file': async ({ shop, params }) => {
    const order = orders(shop).get(params.order ?? '');
    const shipment = order?.shipments.find(({ number }) => `${number}.pdf` === params.file);
    if (!order || !shipment) return new Response('Not found', { status: 404 });
    return new Response(new Uint8Array(await writeInvoice({ order, shipment })), {
      headers: { 'content-type': 'application/pdf' },
    });
  },

  'POST /mobapi/v2/orders/details': (call) => {
    requireService(call, 'OMS_ACCESS_TOKEN');
    const order = findOrderByToken(call.shop, textOf(call.body.order_token));
    if (!order || order.state === 'released') return { status: 'failure' };
    return { status: 'success', OrderDetails: toOrderDetails(order, call) };
  },

  'POST /mobapi/v2/orders/update-delivered': withCode((call) => {
    requireService(call, 'OMS_ACCESS_TOKEN_MOBILE');
    const number = Buffer.from(textOf(call.body.order_token), 'base64').toString();
    confirmArrival(call.shop, requireFound(findShipment(call.shop, number)));
    return {};
  }),

  'POST /api/v1/payments/verify-order-payment': withCode((call) => {
    requireService(call, 'OMS_ACCESS_TOKEN');
    const order = orders(call.shop).get(textOf(call.body.order_id));
    return order && isPaid(order) ? {} : { code: 400, message: 'This order is not paid' };
  }),

  'POST /webapi/v1/callback': (call: RestCall) => {
    requireService(call, 'OMS_ACCESS_TOKEN');
    const [name, mobile, about] = [call.body.name, call.body.mobile, call.body.requestType].map(
      textOf,
    );
    if (!name || !mobile)
      throw new Refusal(
        text('Please tell your name and your mobile number', 'يرجى إدخال اسمك ورقم جوالك'),
      );
    send(call.shop, CUSTOMER_CARE, `Please call ${name} on ${mobile}: ${about}`);
    return { code: 100 };
  },

  ...cancellations,
  ...returns,
  ...reviews,
  ...reschedulePage,
});

const ownOrders = (call: RestCall) => ordersOf(call, countryOf(call));

/** What a store delivers; the rest was carried home from the till. */
function ownStoreOrders(call: RestCall) {
  const country = countryOf(call);
  const mobile = requireCustomer(call).mobiles[country];
  if (!mobile) return [];
  return storeOrdersOf(call.shop, mobile, country).filter(({ pickupNumber }) => pickupNumber);
}

const ownShipment = (call: RestCall): Parcel =>
  requireFound(findOwnShipment(call, textOf(call.body.reference_no)));

/** Home shows what is still to come, and for a week what has arrived. */
const isUnderWay =
  ({ shop }: RestCall) =>
  ({ shipment }: Parcel) => {
    if (!shipment.deliveredAt) return Boolean(stationOf(shipment).next);
    return shop.now().getTime() - Date.parse(shipment.deliveredAt) < 7 * DAY;
  };
