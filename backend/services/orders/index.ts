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
import type { OrderedShipment } from '../../shop/orders/order';
import { isPaid } from '../../shop/orders/paying';
import { addAnswer, addQuestion, questionsOn } from '../../shop/orders/questions';
import { confirmDelivery, reschedule, statusDetailsOf } from '../../shop/orders/shipmentStatus';
import { CUSTOMER_CARE, send } from '../../shop/outbox';
import { ApiError } from '../../shop/state';
import type { Shop } from '../../shop/state';
import { countryOf, requireFound, asString, withResultCode } from '../responses';
import { requireServiceToken } from '../serviceTokens';
import { cancellations } from './cancellations';
import { toOrderDetails } from './confirmation';
import { createInvoicePdf } from './invoice';
import { invoiceUrl, toListItem, toOrderRecord, toTrackedShipment } from './records';
import { returns } from './returns';
import { reviews } from './reviews';

export const ordersService = restService('orders', '/orders', {
  'POST /webapi/v1/orders/list': withResultCode((context) => {
    const { body, shop } = context;
    const months = Math.abs(Number(body.range)) || 12;
    const since = new Date(shop.now());
    since.setMonth(since.getMonth() - months);
    const matches = ordersOf(context, countryOf(context)).filter(
      ({ createdAt }) => new Date(createdAt) >= since,
    );
    const start = Number(body.start) || 0;
    const page = matches.slice(start, start + (Number(body.limit) || 5));
    return {
      data: {
        orderList: page.map((order) => toListItem(order, context)),
        recordsTotal: matches.length,
      },
    };
  }),

  'POST /webapi/v1/orders/reference-details': withResultCode((context) => ({
    data: toOrderRecord(
      requireFound(findOwnOrder(context, asString(context.body.referenceNo))),
      context,
    ),
  })),

  'POST /webapi/v1/orders/track-order-by-mobile': withResultCode((context) => ({
    data: [...ordersOf(context, countryOf(context)), ...findOwnStoreOrders(context)]
      .flatMap((order) => order.shipments.map((shipment) => ({ order, shipment })))
      .filter(({ shipment }) => isActive(context.shop, shipment))
      .map((parcel) => toTrackedShipment(parcel, context)),
  })),

  'POST /webapi/v1/orders/get-qa': withResultCode((context) => ({
    data: questionsOn(context.shop, requireOwnShipment(context)).map(
      ({ id, author, text, at, answers }) => ({
        qa_id: id,
        description: typeof text === 'string' ? text : text[context.language],
        created_by: author,
        created_at: at,
        is_replied: author !== 'customer' && answers.length === 0 ? '0' : '1',
        answers: answers.map((reply) => ({ description: reply.text, created_at: reply.at })),
      }),
    ),
  })),

  'POST /webapi/v1/orders/insert-order-qa': withResultCode((context) => {
    requireServiceToken(context, 'OMS_ACCESS_TOKEN');
    const { shop, body } = context;
    const parcel = requireFound(findShipment(shop, asString(body.reference_no)));
    const text = asString(body.qa_description);
    if (body.qa_type === '2') addAnswer(shop, parcel, asString(body.parent_id), text);
    else addQuestion(shop, parcel, text);
    return {};
  }),

  'POST /webapi/v1/orders/get-available-days': withResultCode((context) => {
    requireOwnShipment(context);
    const today = addDays(context.shop.now(), 0);
    const days = daysFrom(asString(context.body.base_date), 7).filter((day) => day > today);
    return { data: { availableDates: days } };
  }),

  'POST /webapi/v1/orders/get-available-slot': withResultCode((context) => {
    requireOwnShipment(context);
    const times = timeSlotsOn(asString(context.body.selected_date));
    return {
      data: {
        availableSlots: times.map((time) => {
          const [start, end] = time.split('-');
          return { start, end };
        }),
      },
    };
  }),

  'POST /webapi/v1/orders/delivery-reschdule': withResultCode((context) => {
    const { selected_date: day, selected_slot: slot } = context.body;
    const { start, end } = Object(slot);
    reschedule(context.shop, requireOwnShipment(context), asString(day), `${start}-${end}`);
    return {};
  }),

  'POST /webapi/v1/orders/invoice': withResultCode((context) => {
    const { order } = requireFound(findShipment(context.shop, context.query.reference_no ?? ''));
    return { data: invoiceUrl(order, context) };
  }),

  'GET /invoices/:order': async ({ shop, params }) => {
    const order = orders(shop).get(params.order ?? '');
    if (!order) throw new ApiError('There is no such order', 404);
    return new Response(await createInvoicePdf(order), {
      headers: { 'content-type': 'application/pdf' },
    });
  },

  'POST /mobapi/v2/orders/details': (context) => {
    requireServiceToken(context, 'OMS_ACCESS_TOKEN');
    const order = findOrderByToken(context.shop, asString(context.body.order_token));
    if (!order || order.state === 'released') return { status: 'failure' };
    return { status: 'success', OrderDetails: toOrderDetails(order, context) };
  },

  'POST /mobapi/v2/orders/update-delivered': withResultCode((context) => {
    requireServiceToken(context, 'OMS_ACCESS_TOKEN_MOBILE');
    const number = Buffer.from(asString(context.body.order_token), 'base64').toString();
    confirmDelivery(context.shop, requireFound(findShipment(context.shop, number)));
    return {};
  }),

  'POST /api/v1/payments/verify-order-payment': (context: RestContext) => {
    const { payment_type, order_id, transaction_id } = context.body;
    if (payment_type !== 'tap' && payment_type !== 'apple_pay')
      throw new ApiError('Unknown payment type');
    requireServiceToken(context, 'OMS_ACCESS_TOKEN');
    const order = orders(context.shop).get(asString(order_id));
    // Apple Pay has no transaction ID if its response was lost.
    const isIdentified = transaction_id || payment_type === 'apple_pay';
    const isVerified = order && isPaid(order) && isIdentified;
    return isVerified ? { code: 100 } : { code: 400, message: 'This order hasn’t been paid' };
  },

  'POST /webapi/v1/callback': (context: RestContext) => {
    requireServiceToken(context, 'OMS_ACCESS_TOKEN');
    const { name, mobile, requestType } = context.body;
    send(context.shop, CUSTOMER_CARE, `Please call ${name} on ${mobile}: ${requestType}`);
    return { code: 100 };
  },

  ...cancellations,
  ...returns,
  ...reviews,
});

/** Store orders with a delivery. Others were taken home by the customer. */
function findOwnStoreOrders(context: RestContext) {
  const country = countryOf(context);
  const mobile = requireCustomer(context).mobiles[country];
  if (!mobile) return [];
  return storeOrdersOf(context.shop, mobile, country).filter(({ pickupNumber }) => pickupNumber);
}

const requireOwnShipment = (context: RestContext): ShipmentWithOrder =>
  requireFound(findOwnShipment(context, asString(context.body.reference_no)));

/** In progress, or delivered within the last week. */
const isActive = (shop: Shop, shipment: OrderedShipment): boolean =>
  shipment.deliveredAt
    ? shop.now().getTime() - Date.parse(shipment.deliveredAt) < 7 * DAY
    : Boolean(statusDetailsOf(shipment).next);
