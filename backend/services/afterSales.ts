/*
 * Answers the requests that follow a purchase: cancelling or returning items, showing how far that
 * has got, rating a delivery and asking for a call. The handlers look up the order, shipment or
 * return, and leave cancellations and returns to `cancelLine` and `returnGoods`. Both of these are
 * claims, so `toSteps` can draw the progress of either one. The photo links that `toReturn` writes
 * lead back to the photo route here.
 */
import type { ReturnRecord } from '#/core/records/orders';

import type { RestCall } from '../frame/rest';
import { canCancel, cancelLine, findReturn, returnGoods, returnsOf } from '../shop/afterSales';
import { claimSteps } from '../shop/claims';
import type { Claim, Return } from '../shop/claims';
import { currencies, toAmount } from '../shop/money';
import type { Coins } from '../shop/money';
import type { Order, OrderedLine } from '../shop/order';
import { findOrder, findOwnOrder, findOwnShipment, ordersOf } from '../shop/orders';
import type { Parcel } from '../shop/orders';
import { CUSTOMER_CARE, send } from '../shop/outbox';
import { Refusal } from '../shop/state';
import { countryOf, requireFound, textOf, withCode } from './orderAnswers';
import { isReviewed, statusOf } from './orderRecords';
import { requireService } from './serviceTokens';

/** Calling off, sending back, rating and asking for a call. */
export const afterSales = {
  'POST /webapi/v1/items-by-orderno': withCode((call) => {
    // Comes before the lookup, which goes by the order's reference alone and isn't tied to a
    // customer.
    requireService(call, 'OMS_ACCESS_TOKEN');
    const number = textOf(call.body.orderNo);
    const order = requireFound(findOrder(call.shop, ({ reference }) => reference === number));
    // Gives one flat list with an entry per line: shipments with two lines and one line make three
    // entries. Each entry repeats its shipment's number, because a cancellation needs both that
    // and the SKU.
    return {
      data: order.shipments.flatMap((shipment) =>
        shipment.lines.map((line) => toCancellable({ order, shipment, line }, call)),
      ),
    };
  }),

  'POST /webapi/v1/wms/checkSo': withCode((call) => {
    const { referenceNumber, sku, reason, paymentMode } = call.body;
    // `find` returns the matching literal, which gives the unknown value from the body the type
    // that `cancelLine` expects. The field is called `paymentMode`, but it holds the chosen
    // resolution.
    const resolution = resolutions.find((each) => each === paymentMode);
    if (!resolution || !reason) throw new Refusal('Please choose a reason and a refund');
    cancelLine(
      call.shop,
      requireFound(findOwnShipment(call, textOf(referenceNumber))),
      textOf(sku),
      {
        reason: textOf(reason),
        resolution,
      },
    );
    return { message: 'Your cancellation request has been received' };
  }),

  'POST /webapi/v1/cancel-return-queue-history': withCode((call) => {
    const { order, shipment } = requireFound(findOwnShipment(call, textOf(call.body.shipmentNo)));
    // An unknown SKU and a line that was never cancelled both end up without a cancellation, and
    // so give an empty list instead of a refusal.
    const { cancellation } = shipment.lines.find(({ sku }) => sku === call.body.sku) ?? {};
    return { data: cancellation ? toSteps(cancellation, order) : [] };
  }),

  'POST /webapi/v1/return/list': withCode((call) => {
    requireService(call, 'OMS_ACCESS_TOKEN');
    const { shop, body } = call;
    // A missing or unreadable start means the beginning of the list.
    const start = Number(body.start) || 0;
    // Filtering by country has to happen before the slice, or pages would come out short and
    // `start` would count returns that aren't shown.
    const own = returnsOf(shop, textOf(body.customer_id)).filter(
      ({ order }) => order.country === countryOf(call),
    );
    // A start of 10 and a limit of 5 give the entries 10 to 14. A missing limit means 10, and so
    // does 0, because it is falsy.
    return {
      data: own
        .slice(start, start + (Number(body.limit) || 10))
        .map((each) => toReturn(each, call)),
    };
  }),

  'POST /webapi/v1/return/create': withCode((call) => {
    const { shop, body } = call;
    const order = requireFound(findOwnOrder(call, textOf(body.order_id)));
    // The request names only the order and the item, so the shipment is the first one that
    // contains the SKU.
    const shipment = order.shipments.find(({ lines }) =>
      lines.some(({ sku }) => sku === body.item_sku),
    );
    const line = shipment?.lines.find(({ sku }) => sku === body.item_sku);
    const resolution = resolutions.find((each) => each === body.approved_payment_mode);
    if (!shipment || !line || !resolution) throw new Refusal('This item cannot be returned');

    // `photosIn` runs while the arguments are put together, so unsuitable photos are refused
    // before `returnGoods` is called.
    const { number } = returnGoods(shop, { order, shipment }, line, {
      qty: Number(body.return_item_qty),
      condition: textOf(body.item_condition),
      reason: textOf(body.return_reason),
      comments: textOf(body.return_comments),
      time: textOf(body.time_slot),
      resolution,
      photos: photosIn(body),
    });
    return { return_no: number, message: 'Your return request has been received' };
  }),

  'GET /returns/:number/photos/:nth': ({ shop, params }: RestCall) => {
    // `nth` counts from 0, as in the links of `toReturn`. An unknown return, a number past the end
    // and text that isn't a number all give undefined, and so a 404.
    const photo = findReturn(shop, params.number ?? '')?.photos[Number(params.nth)];
    return photo
      ? new Response(photo, { headers: { 'content-type': photo.type } })
      : new Response('Not found', { status: 404 });
  },

  'POST /webapi/v1/return-queue-history': withCode((call) => {
    requireService(call, 'OMS_ACCESS_TOKEN');
    const claim = requireFound(findReturn(call.shop, textOf(call.body.return_no)));
    const { order } = claim;
    return {
      data: {
        address: order.receiver.address1,
        currency: currencies[order.country],
        statuses: toSteps(claim, order),
      },
    };
  }),

  'POST /webapi/v1/orders/delivered-orders-list': withCode((call) => {
    const { shop, body } = call;
    // Uses the shop's clock, which the control API can move, so that deliveries age along with it.
    const aMonthAgo = shop.now().getTime() - 30 * 24 * 60 * 60_000;
    // A given order number finds that order whatever its age. Without one, a single shipment
    // delivered in the last 30 days is enough. A shipment without a delivery date parses to NaN,
    // which is never greater, so it doesn't count.
    const ordersList = ordersOf(call, countryOf(call)).filter(({ reference, shipments }) =>
      body.orderNo
        ? reference === body.orderNo
        : shipments.some(({ deliveredAt }) => Date.parse(deliveredAt ?? '') > aMonthAgo),
    );
    return { data: { ordersList: ordersList.map((order) => toReviewable(order, call)) } };
  }),

  'POST /webapi/v1/orders/delivery-rating/create': withCode((call) => {
    const { shipment_reference, rating } = call.body;
    const { shipment } = requireFound(findOwnShipment(call, textOf(shipment_reference)));
    // The range is tested first and then negated so that NaN is refused too. `rating < 1 || rating
    // > 5` would let it through.
    if (!(Number(rating) >= 1 && Number(rating) <= 5))
      throw new Refusal('Please choose 1 to 5 stars');
    // Only the fact that a rating was given is kept, not the number of stars. `toReviewable`
    // reports it as `is_delivery_reviewed`.
    shipment.isRated = true;
    return {};
  }),

  'POST /webapi/v1/callback': (call: RestCall) => {
    // This route isn't wrapped in `withCode`, so it sets `code` itself and its refusals leave the
    // handler as errors.
    requireService(call, 'OMS_ACCESS_TOKEN');
    const [name, mobile, about] = [call.body.name, call.body.mobile, call.body.requestType].map(
      textOf,
    );
    // The subject of the call is optional; the message is sent without it.
    if (!name || !mobile) throw new Refusal('Please tell your name and your mobile number');
    send(call.shop, CUSTOMER_CARE, `Please call ${name} on ${mobile}: ${about}`);
    return { code: 100 };
  },
};

/**
 * The values accepted for both cancellations and returns. `as const` keeps them as literals, so
 * that a match has a precise type.
 */
const resolutions = ['refund', 'wallet', 'exchange', 'cashondelivery'] as const;

function toCancellable(
  { order, shipment, line }: Parcel & { line: OrderedLine },
  { origin }: RestCall,
) {
  const { country, sums, payment, language } = order;
  // Parts of the sum may be absent and then count as 0. The wallet, points and gift card amounts
  // belong to the whole order, so they are the same on all of its lines and must not be added up.
  const money = (coins: Coins = 0) => toAmount(coins, country);
  return {
    shipmentNo: shipment.number,
    sku: line.sku,
    name: line.name[language],
    image: origin + line.picture,
    Qty: line.qty,
    total: money(line.total),
    currency: currencies[country],
    Status: statusOf(shipment, line),
    isCancelEligible: canCancel(shipment, line),
    isFlowLs: '1',
    PaymentMode: payment.code,
    cancelReason: line.cancellation?.reason ?? '',
    resolutionType: line.cancellation?.resolution ?? '',
    walletAmount: money(sums.wallet),
    tovraAmount: money(sums.points),
    giftCardAmount: money(sums.giftCard),
  };
}

/** The whole way of a claim, with what lies behind it and what is still to come. */
function toSteps({ kind, reached, resolution, amount }: Claim, { country, language }: Order) {
  // `reached` holds one time for each step taken so far. With three times, steps 0 and 1 are
  // previous, step 2 is current and the rest are next, without a `created_at`. A completed return
  // to the wallet has a key with a spelling of its own, so the two keys must not be merged.
  return claimSteps[kind].map(({ key, name }, index) => ({
    status: name[language],
    statusKey: key === 'returncompleted' && resolution === 'wallet' ? 'returncompleated' : key,
    iconStatus:
      index < reached.length - 1 ? 'previous' : index < reached.length ? 'current' : 'next',
    created_at: reached[index],
    resolution_type: resolution,
    amount: toAmount(amount, country),
  }));
}

/**
 * `made` collects the claim's own fields once the order, shipment and line are taken out. The
 * status comes from the index of the last step reached: one time gives index 0, "Pending", while
 * four give index 3, which has no word and becomes "Processing". `orderId` carries the number of
 * the shipment, not of the order.
 */
function toReturn({ order, shipment, line, ...made }: Return, { origin }: RestCall): ReturnRecord {
  return {
    returnDetails: {
      returnId: made.number,
      returnReference: made.number,
      qtyReturned: made.qty,
      returnDate: made.reached[0],
      orderId: shipment.number,
      returnStatus: returnWords[made.reached.length - 1] ?? 'Processing',
      returnreson: made.reason,
      address: order.receiver.address1,
      comments: made.comments,
      resolutionMode: made.resolution,
      timeSlot: made.time,
    },
    productDetails: {
      sku: line.sku,
      name: line.name[order.language],
      image: origin + line.picture,
      nowPrice: toAmount(line.price, order.country),
      itemCondition: made.condition,
      returnimage: made.photos.map(
        (_, nth) => `${origin}/orders/returns/${made.number}/photos/${nth}`,
      ),
    },
  };
}

/** How the list sums up the first steps and the last one of a return. */
const returnWords: Record<number, string> = {
  0: 'Pending',
  1: 'Approved',
  2: 'Confirmed',
  8: 'Completed',
};

/**
 * Names are in the language of the order, not of the request. `isRated` may be unset until a
 * rating arrives, hence the `Boolean`.
 */
const toReviewable = (order: Order, { shop, origin }: RestCall) => ({
  OrderNumber: order.reference,
  isAllShipmentReviewed: order.shipments.every(({ isRated }) => isRated),
  isAllProductReviewed: order.shipments.every(({ lines }) =>
    lines.every((line) => isReviewed(shop, order, line)),
  ),
  shipmentList: order.shipments.map((shipment) => ({
    shipmentNo: shipment.number,
    referenceNo: order.reference,
    createdAt: order.createdAt,
    deliveryDt: shipment.deliveredAt,
    is_delivery_reviewed: Boolean(shipment.isRated),
    items: shipment.lines.map((line) => ({
      sku: line.sku,
      name: line.name[order.language],
      image: origin + line.picture,
      delivery_date: shipment.deliveredAt,
      is_product_reviewed: isReviewed(shop, order, line),
    })),
  })),
});

function photosIn(body: RestCall['body']): File[] {
  // Photos are the files in fields whose names begin with `upload_image`; returning an empty array
  // makes `flatMap` drop everything else.
  const photos = Object.entries(body).flatMap(([name, value]) =>
    name.startsWith('upload_image') && value instanceof File ? value : [],
  );
  const areFine = photos.every(
    ({ type, size }) => /^image\/(jpe?g|png|webp|heic)$/.test(type) && size < 10_000_000,
  );
  // `every` is true for an empty list, so having no photos needs its own check. One file of
  // another type, or of 10,000,000 bytes or more, refuses the whole request.
  if (photos.length === 0 || !areFine) throw new Refusal('Please add photos of the item');
  return photos;
}
