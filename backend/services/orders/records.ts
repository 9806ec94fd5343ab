import type {
  OrderLine,
  OrderListItem,
  OrderRecord,
  ShipmentRecord,
  TrackedShipment,
} from '#/core/records/orders';

import { text } from '../../data/text';
import { withoutScheme } from '../../frame/call';
import type { Call } from '../../frame/call';
import type { PurseName } from '../../shop/cart/purses';
import { currencies, toAmount } from '../../shop/money';
import type { Coins } from '../../shop/money';
import type { Parcel } from '../../shop/orders';
import { canReturn } from '../../shop/orders/afterSales';
import type { Order, OrderedGiftCard, OrderedLine, OrderedShipment } from '../../shop/orders/order';
import { givenBack, leftOf } from '../../shop/orders/refunds';
import { reviewStateOf } from '../../shop/orders/reviews';
import { stationOf } from '../../shop/orders/stations';
import { storesIn } from '../../shop/stores';
import { measuresOf } from '../goods';
import { rescheduleAddress } from '../web/reschedule';
import { trackingAddress } from '../web/tracking';
import { installationOf, rowsOf } from './amounts';
import { toConsequence } from './consequence';

/** The discount of an order is told as one sum. */
const hasOffers = ({ bill }: Order) => bill.some(({ kind }) => kind === 'promotion');
const withOffers = text('Offers and coupon', 'عروض وقسيمة');

/** An order as the history lists it. */
export const toListItem = (order: Order, call: Call): OrderListItem => ({
  referenceNo: order.reference,
  createdAt: order.createdAt,
  deliveryMode: order.shipments.some(({ number }) => number.startsWith('BB')) ? '2' : '1',
  items: order.shipments.flatMap((shipment) =>
    shipment.lines.map((line) => ({
      sku: line.sku,
      name: line.name[call.language],
      qty: line.qty,
      image: call.origin + line.picture,
      url_key: line.urlKey,
      status: statusOf(shipment, line),
      orderId: shipment.number,
    })),
  ),
  ...reviewStateOf(call.shop, order),
  awsNo: order.pickupNumber,
  rescheduleLink: rescheduleLink(order, call),
  receiptLink: order.isFromStore ? invoiceAddress(order, order.shipments[0], call) : undefined,
});

/** What a store delivers is rescheduled on a page of its own. */
function rescheduleLink(order: Order, call: Call): string {
  const shipment = order.shipments.find((each) => stationOf(each).mayReschedule);
  return order.isFromStore && shipment ? rescheduleAddress({ order, shipment }, call) : '';
}

export const statusOf = ({ status }: OrderedShipment, { cancellation }: OrderedLine): string => {
  if (!cancellation) return status;
  return cancellation.reached.length > 1 ? 'Canceled' : 'Cancel Pending';
};

/** The address holds the order's secret id: only who was given it can open the invoice. */
export const invoiceAddress = (
  { id }: Order,
  shipment: OrderedShipment | undefined,
  { origin }: Call,
) => `${origin}/orders/invoices/${id}/${shipment?.number}.pdf`;

/** An order with all that its page shows. */
export function toOrderRecord(order: Order, call: Call): OrderRecord {
  const { country, receiver, payment, coupon } = order;
  const sum = rowsOf(order);
  const redeemed = (purse: PurseName) => ({
    redeemedAmount: toAmount(leftOf(order, purse), country),
  });
  const store = storesIn(country).find(({ code }) => code === order.storeCode);

  return {
    orderDate: order.createdAt,
    fullName: nameOf(order),
    phone: receiver.telephone,
    alternatePhone: receiver.alternateTelephone,
    email: order.email,
    currency: currencies[country],
    subTotal: sum('subTotal'),
    cancelledAmount: toAmount(givenBack(order), country),
    grandTotal: toAmount(leftOf(order, 'method'), country),
    shippingInfo: {
      address: {
        flatNo: store ? undefined : receiver.flatNo,
        address1: receiver.address1,
        address2: receiver.address2,
        companyInfo: companyOf(order),
      },
      shippingFeeDetails: {
        shippingAmt: sum('shipping'),
        shippingMethodInfo: {
          shippingMethod: store ? 'click & collect' : order.delivery,
          storeName: store?.name[call.language],
          storeTiming: store?.hours[call.language],
          storePlaceId: store?.placeId,
        },
      },
      assemblyCharge: sum('assembly'),
      expressShippingCharge: sum('express'),
    },
    shippingItemsInfo: {
      shipments: order.shipments.map((shipment) => toShipmentRecord({ order, shipment }, call)),
    },
    paymentInfo: {
      paymentMode: payment.code,
      title: payment.title[call.language],
      codFee: sum('paymentCharge'),
    },
    promotionInfo: {
      discountAmt: sum('discount'),
      title: coupon && (hasOffers(order) ? withOffers : coupon.title)[call.language],
      couponCode: coupon?.code,
    },
    giftCardInfo: {
      redeemInfo: redeemed('giftCard'),
      giftCards: order.giftCards?.map((card) => toGiftCard(card, order, call)),
    },
    tovraRedeemInfo: redeemed('points'),
    walletRedeemInfo: redeemed('wallet'),
  };
}

const nameOf = ({ receiver }: Order) => `${receiver.firstName} ${receiver.lastName}`.trim();

export const companyOf = ({ receiver }: Order) => ({
  isUsedBillingAddress: Boolean(receiver.billCompany),
  companyName: receiver.companyName,
  TRN: receiver.taxNumber,
});

export const toGiftCard = (
  { sku, name, design, picture, price, recipient }: OrderedGiftCard,
  order: Order,
  call: Call,
) => ({
  id: sku,
  sku,
  name: name[call.language],
  productName: name[call.language],
  giftCardName: design,
  productImage: withoutScheme(call, picture),
  productPrice: toAmount(price, order.country),
  recipientInfo: { ...recipient, deliveryDateTime: recipient.deliverAt },
});

function toShipmentRecord({ order, shipment }: Parcel, call: Call): ShipmentRecord {
  const { number, status, day, time, expectedOn } = shipment;
  return {
    shipmentNo: number,
    lsReference: `LS${number.slice(2)}`,
    status,
    deliveryDate: day,
    expectedDeliveryDate: expectedOn,
    deliveryTimeSlot: time,
    invoiceEligible: Boolean(shipment.deliveredAt),
    items: shipment.lines.map((line) => toOrderLine(line, { order, shipment }, call)),
  };
}

function toOrderLine(line: OrderedLine, { order, shipment }: Parcel, call: Call): OrderLine {
  const money = (coins: Coins) => toAmount(coins, order.country);
  const isReturnEligible = canReturn(call.shop, shipment, line);
  const installation = installationOf(order, line);
  return {
    lineNumber: line.id,
    sku: line.sku,
    name: line.name[call.language],
    image: call.origin + line.picture,
    url_key: line.urlKey,
    qtyOrdered: line.qty,
    qtyReturn: line.returned,
    specialPrice: priceOf(line, order),
    customizationInfo: measuresOf(line.size),
    price: money(line.usualPrice),
    discount: money(line.usualPrice - line.price),
    status: statusOf(shipment, line),
    isReturnable: line.isReturnable,
    isReturnEligible,
    ifReturned: isReturnEligible
      ? Array.from({ length: line.qty - line.returned }, (_, index) =>
          toConsequence(order, line, index + 1, call),
        )
      : undefined,
    installationInfo: installation > 0 ? String(installation) : '',
    awbNumber: shipment.deliveredAt ? `AWB${shipment.number}` : null,
    itemMode: '1',
  };
}

/** What a piece costs; of what is cut to size, a square metre. */
export const priceOf = ({ price, size }: OrderedLine, { country }: Order): number =>
  toAmount(price, country) / Math.max(1, Number(size?.area.toFixed(2)) || 1);

/** A parcel on its way, with where it is now. */
export const toTracked = ({ order, shipment }: Parcel, call: Call): TrackedShipment => ({
  OrderNumber: order.reference,
  referenceNumber: order.delivery === 'clickandcollect' ? `CNC${shipment.number}` : shipment.number,
  shipmentSerialNo: order.shipments.indexOf(shipment) + 1,
  totalShipments: order.shipments.length,
  trackingInfo: [{ statusCode: stationOf(shipment).tracking }],
  deliveryDate: shipment.day ?? shipment.expectedOn,
  deliveryTimeSlot: shipment.time ?? '',
  trackingLink: shipment.status === 'Out For Delivery' ? trackingAddress(order, call) : '',
  rescheduleLink: rescheduleLink(order, call),
  awsNo: order.pickupNumber ?? '',
  onlineOrder: order.isFromStore ? 'no' : 'yes',
  created: order.createdAt,
});
