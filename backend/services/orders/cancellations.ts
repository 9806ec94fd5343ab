import type { CancellableItem } from '#/core/records/orders';

import { text } from '../../data/text';
import type { RestCall } from '../../frame/rest';
import { costOf } from '../../shop/bill';
import { currencies, toAmount } from '../../shop/money';
import { findOrder, findOwnShipment } from '../../shop/orders';
import type { Parcel } from '../../shop/orders';
import { canCancel, cancelLine } from '../../shop/orders/afterSales';
import { resolutions } from '../../shop/orders/claims';
import type { OrderedLine } from '../../shop/orders/order';
import { Refusal } from '../../shop/state';
import { requireFound, textOf, withCode } from '../answers';
import { measuresOf } from '../goods';
import { requireService } from '../serviceTokens';
import { rowsOf } from './amounts';
import { toSteps } from './claimSteps';
import { toConsequence } from './consequence';
import { statusOf } from './records';

export const cancellations = {
  'POST /webapi/v1/items-by-orderno': withCode((call) => {
    requireService(call, 'OMS_ACCESS_TOKEN');
    const number = textOf(call.body.orderNo);
    const order = requireFound(findOrder(call.shop, ({ reference }) => reference === number));
    return {
      data: order.shipments.flatMap((shipment) =>
        shipment.lines.map((line) => toCancellable({ order, shipment, line }, call)),
      ),
    };
  }),

  'POST /webapi/v1/wms/checkSo': withCode((call) => {
    const { referenceNumber, reason, paymentMode } = call.body;
    const resolution = resolutions.find((each) => each === paymentMode);
    if (!resolution || resolution === 'exchange' || !reason)
      throw new Refusal(
        text('Please choose a reason and a refund', 'يرجى اختيار السبب وطريقة استرداد المبلغ'),
      );
    const parcel = requireFound(findOwnShipment(call, textOf(referenceNumber)));
    const wish = { reason: textOf(reason), resolution };
    const open = linesMeant(parcel, call, call.body.lineNumbers).find((line) =>
      canCancel(parcel.shipment, line),
    );
    cancelLine(call.shop, parcel, open, wish);
    return { message: 'Your cancellation request has been received' };
  }),

  'POST /webapi/v1/cancel-return-queue-history': withCode((call) => {
    const parcel = requireFound(findOwnShipment(call, textOf(call.body.shipmentNo)));
    const [cancellation] = linesMeant(parcel, call, call.body.lineNumber).flatMap(
      (line) => line.cancellation ?? [],
    );
    return { data: cancellation ? toSteps(cancellation, parcel.order, call) : [] };
  }),
};

/** The same product may be ordered in two sizes: who asks tells the line too, if it is known. */
const linesMeant = ({ shipment }: Parcel, { body }: RestCall, number: unknown) =>
  shipment.lines.filter(({ id, sku }) => sku === body.sku && (!number || id === number));

function toCancellable(
  { order, shipment, line }: Parcel & { line: OrderedLine },
  call: RestCall,
): CancellableItem {
  const { country, payment, bill } = order;
  const sum = rowsOf(order);
  return {
    shipmentNo: shipment.number,
    lineNumber: line.id,
    sku: line.sku,
    name: line.name[call.language],
    image: call.origin + line.picture,
    Qty: line.qty,
    total: toAmount(costOf(bill, line), country),
    currency: currencies[country],
    Status: statusOf(shipment, line),
    isCancelEligible: canCancel(shipment, line),
    ifCancelled: canCancel(shipment, line) ? toConsequence(order, line, line.qty, call) : undefined,
    customizationInfo: measuresOf(line.size),
    isFlowLs: '1',
    PaymentMode: payment.code,
    cancelReason: line.cancellation?.reason ?? '',
    // Where nothing goes back, there is no way to tell.
    resolutionType: line.cancellation?.refunds.length ? line.cancellation.resolution : '',
    walletAmount: sum('wallet'),
    tovraAmount: sum('points'),
    giftCardAmount: sum('giftCard'),
  };
}
