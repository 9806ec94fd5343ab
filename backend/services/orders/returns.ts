/*
 * Lets customers request returns and lets services list and track them. A new return is created
 * from an order, one of its shipments and a line, together with the uploaded photos. The list and
 * the step history read it back by customer ID or return number and require a service token.
 * `toReturn` builds photo links that the `GET /photos` route resolves, so their formats have to
 * change together.
 */
import type { ReturnRecord } from '#/core/records/orders';

import { text } from '../../data/text';
import type { RestContext } from '../../http/rest';
import { currencies, fromMinorUnits } from '../../shop/money';
import { findOrder } from '../../shop/orders';
import { findReturn, createReturn, returnsOf } from '../../shop/orders/afterSales';
import { resolutions, stepsOf } from '../../shop/orders/claims';
import type { Return } from '../../shop/orders/claims';
import type { OrderedLine } from '../../shop/orders/order';
import { ApiError } from '../../shop/state';
import { countryOf, requireFound, asString, withResultCode } from '../responses';
import { photoResponse } from '../photos';
import { requireServiceToken } from '../serviceTokens';
import { toSteps } from './claimSteps';

const requestReceived = text('Your return request has been received', 'تم استلام طلب الإرجاع');

export const returns = {
  'POST /webapi/v1/return/list': withResultCode((context) => {
    requireServiceToken(context, 'OMS_ACCESS_TOKEN');
    const { shop, body } = context;
    // A missing or invalid start becomes 0, and the limit becomes 10, also if it’s given as 0. A
    // start of 10 without a limit returns entries 10 to 19.
    const start = Number(body.start) || 0;
    // Filters by country before the page is cut out, so returns from other countries don’t leave
    // gaps in it.
    const customerReturns = returnsOf(shop, asString(body.customer_id)).filter(
      ({ order }) => order.country === countryOf(context),
    );
    return {
      data: customerReturns
        .slice(start, start + (Number(body.limit) || 10))
        .map((each) => toReturn(each, context)),
    };
  }),

  'POST /webapi/v1/return/create': withResultCode((context) => {
    const { shop, body } = context;
    // Both IDs have to match the same order. There is no token check on this route.
    const order = requireFound(
      findOrder(
        shop,
        ({ reference, customerId }) =>
          reference === body.order_id && customerId === body.customer_id,
      ),
    );
    // Finds the item by SKU alone: the first shipment that contains it, and then its first
    // matching line.
    const isRequested = ({ sku }: OrderedLine) => sku === body.item_sku;
    const shipment = requireFound(order.shipments.find(({ lines }) => lines.some(isRequested)));
    // Looks the value up in the known resolutions instead of passing on the text from the request.
    // An unknown one is refused before anything is created.
    const resolution = resolutions.find((each) => each === body.approved_payment_mode);
    if (!resolution) throw new ApiError('Unknown resolution');

    // The arguments are evaluated first, so `readPhotos` throws before `createReturn` runs, and no
    // return is created without photos.
    const { number } = createReturn(shop, { order, shipment }, shipment.lines.find(isRequested)!, {
      qty: Number(body.return_item_qty),
      condition: asString(body.item_condition),
      reason: asString(body.return_reason),
      comments: asString(body.return_comments),
      time: asString(body.time_slot),
      resolution,
      photos: readPhotos(body),
    });
    return { return_no: number, message: requestReceived[context.language] };
  }),

  'GET /photos/:order/:number/:nth': ({ shop, params }: RestContext) => {
    // The ID of the order in the URL has to fit the return, so the return number alone doesn’t
    // open the photos. An unknown return or position ends up as undefined.
    const { order, photos } = findReturn(shop, params.number ?? '') ?? {};
    return photoResponse(order?.id === params.order ? photos?.[Number(params.nth)] : undefined);
  },

  'POST /webapi/v1/return-queue-history': withResultCode((context) => {
    requireServiceToken(context, 'OMS_ACCESS_TOKEN');
    // The currency and the texts below come from the order of the return, so they don’t depend on
    // the country in the request.
    const claim = requireFound(findReturn(context.shop, asString(context.body.return_no)));
    const { order } = claim;
    return {
      data: {
        address: order.receiver.address1,
        currency: currencies[order.country],
        statuses: toSteps(claim, order, context),
      },
    };
  }),
};

/**
 * Photos arrive as separate fields, such as `upload_image[0]` and `upload_image[1]`. A field with
 * that name that holds text instead of a file is skipped, and if no file remains, the request
 * fails.
 */
function readPhotos(body: RestContext['body']): File[] {
  const photos = Object.entries(body).flatMap(([name, value]) =>
    name.startsWith('upload_image') && value instanceof File ? value : [],
  );
  if (photos.length === 0)
    throw new ApiError(text('Please add photos of the item', 'يرجى إضافة صور للمنتج'));
  return photos;
}

/**
 * `request` collects what remains of the return without its order, shipment and line, such as the
 * number, quantity and photos.
 */
function toReturn(
  { order, shipment, line, ...request }: Return,
  context: RestContext,
): ReturnRecord {
  const { origin, language } = context;
  // `reached` has one entry per step so far, so its length minus one is the index of the latest
  // step. With one entry that’s the first step, which the list shows as “Pending”.
  const lastStep = stepsOf(request)[request.reached.length - 1];
  return {
    returnDetails: {
      returnId: request.number,
      returnReference: request.number,
      qtyReturned: request.qty,
      returnDate: request.reached[0],
      orderId: shipment.number,
      returnStatus: returnStatuses[lastStep?.key ?? ''] ?? 'Processing',
      returnreson: request.reason,
      address: order.receiver.address1,
      comments: request.comments,
      resolutionMode: request.resolution,
      timeSlot: request.time,
    },
    productDetails: {
      sku: line.sku,
      name: line.name[language],
      image: origin + line.image,
      nowPrice: fromMinorUnits(line.price, order.country),
      itemCondition: request.condition,
      returnimage: request.photos.map(
        (_, nth) => `${origin}/orders/photos/${order.id}/${request.number}/${nth}`,
      ),
    },
  };
}

/** Status in the list of returns, by step. All other steps are "Processing". */
const returnStatuses: Record<string, string> = {
  receivedreturnrequest: 'Pending',
  returnapproved: 'Approved',
  scheduledpickup: 'Confirmed',
  returncompleted: 'Completed',
};
