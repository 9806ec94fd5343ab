import type { CancellableItem } from '#/core/records/orders';

import { text } from '../../data/text';
import type { RestContext } from '../../http/rest';
import { lineTotalOf } from '../../shop/bill';
import { currencies, fromMinorUnits } from '../../shop/money';
import { findOrder, findOwnShipment } from '../../shop/orders';
import type { ShipmentWithOrder } from '../../shop/orders';
import { canCancel, cancelLine } from '../../shop/orders/afterSales';
import { resolutions } from '../../shop/orders/claims';
import type { OrderedLine } from '../../shop/orders/order';
import { ApiError } from '../../shop/state';
import { requireFound, asString, withResultCode } from '../responses';
import { requireServiceToken } from '../serviceTokens';
import { summaryAmountsOf } from './amounts';
import { toSteps } from './claimSteps';
import { statusOf } from './records';

export const cancellations = {
  'POST /webapi/v1/items-by-orderno': withResultCode((context) => {
    requireServiceToken(context, 'OMS_ACCESS_TOKEN');
    const number = asString(context.body.orderNo);
    const order = requireFound(findOrder(context.shop, ({ reference }) => reference === number));
    return {
      data: order.shipments.flatMap((shipment) =>
        shipment.lines.map((line) => toCancellable({ order, shipment, line }, context)),
      ),
    };
  }),

  'POST /webapi/v1/wms/checkSo': withResultCode((context) => {
    const { referenceNumber, reason, paymentMode } = context.body;
    const resolution = resolutions.find((each) => each === paymentMode);
    if (!resolution || !reason)
      throw new ApiError(
        text(
          'Please choose a reason and a refund method',
          'يرجى اختيار السبب وطريقة استرداد المبلغ',
        ),
      );
    const parcel = requireFound(findOwnShipment(context, asString(referenceNumber)));
    const request = { reason: asString(reason), resolution };
    // Made-to-measure items of different sizes have the same SKU.
    const line = findLines(parcel, context).find((each) => canCancel(parcel.shipment, each));
    cancelLine(context.shop, parcel, line, request);
    return { message: 'Your cancellation request has been received' };
  }),

  'POST /webapi/v1/cancel-return-queue-history': withResultCode((context) => {
    const parcel = requireFound(findOwnShipment(context, asString(context.body.shipmentNo)));
    const [cancellation] = findLines(parcel, context).flatMap((line) => line.cancellation ?? []);
    return { data: cancellation ? toSteps(cancellation, parcel.order, context) : [] };
  }),
};

const findLines = ({ shipment }: ShipmentWithOrder, { body }: RestContext) =>
  shipment.lines.filter(({ sku }) => sku === body.sku);

function toCancellable(
  { order, shipment, line }: ShipmentWithOrder & { line: OrderedLine },
  context: RestContext,
): CancellableItem {
  const { country, payment, bill } = order;
  const sum = summaryAmountsOf(order);
  return {
    shipmentNo: shipment.number,
    sku: line.sku,
    name: line.name[context.language],
    image: context.origin + line.image,
    Qty: line.qty,
    total: fromMinorUnits(lineTotalOf(bill, line), country),
    currency: currencies[country],
    Status: statusOf(shipment, line),
    isCancelEligible: canCancel(shipment, line),
    isFlowLs: '1',
    PaymentMode: payment.code,
    cancelReason: line.cancellation?.reason ?? '',
    resolutionType: line.cancellation?.resolution ?? '',
    walletAmount: sum('wallet'),
    tovraAmount: sum('points'),
    giftCardAmount: sum('giftCard'),
  };
}
