/*
 * Turns orders of the shop into the records that the endpoints send: an entry of the order
 * history, the full details of an order, or a shipment to track. The functions read the order and
 * take the language, the origin for links and the shop from the request context, without changing
 * the order. Amounts are stored in minor units and converted here with the country of the order.
 * The list and the details share `statusOf`, and the list and tracking share `rescheduleLink`, so
 * they can’t contradict each other.
 */
import type {
  OrderLine,
  OrderListItem,
  OrderRecord,
  ShipmentRecord,
  TrackedShipment,
} from '#/core/records/orders';

import { protocolRelativeUrl, websiteUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import { currencies, fromMinorUnits } from '../../shop/money';
import type { MinorUnits } from '../../shop/money';
import type { ShipmentWithOrder } from '../../shop/orders';
import { canReturn } from '../../shop/orders/afterSales';
import type { Order, OrderedGiftCard, OrderedLine, OrderedShipment } from '../../shop/orders/order';
import { reviewStateOf } from '../../shop/orders/reviews';
import { statusDetailsOf } from '../../shop/orders/shipmentStatus';
import { storesIn } from '../../shop/stores';
import { measuresOf } from '../productFields';
import { installationOf, summaryAmountsOf, totalOf } from './amounts';

/**
 * Puts the lines of all shipments into one list: shipments with two lines and one line give three
 * items. `orderId` is therefore the number of the shipment, while `referenceNo` belongs to the
 * whole order. A single shipment whose number starts with “BB” is enough for delivery mode '2'.
 */
export const toListItem = (order: Order, context: RequestContext): OrderListItem => ({
  referenceNo: order.reference,
  createdAt: order.createdAt,
  deliveryMode: order.shipments.some(({ number }) => number.startsWith('BB')) ? '2' : '1',
  items: order.shipments.flatMap((shipment) =>
    shipment.lines.map((line) => ({
      sku: line.sku,
      name: line.name[context.language],
      qty: line.qty,
      image: context.origin + line.image,
      url_key: line.urlKey,
      status: statusOf(shipment, line),
      orderId: shipment.number,
    })),
  ),
  ...reviewStateOf(context.shop, order),
  awsNo: order.pickupNumber,
  rescheduleLink: rescheduleLink(order, context),
  receiptLink: order.isFromStore ? invoiceUrl(order, context) : undefined,
});

/** Store orders are rescheduled on a web page. */
function rescheduleLink(order: Order, context: RequestContext): string {
  // One shipment that can be rescheduled is enough, and the link doesn’t say which one it is.
  // Online orders get an empty string, as do store orders without such a shipment.
  const shipment = order.shipments.find((each) => statusDetailsOf(each).allowsRescheduling);
  return order.isFromStore && shipment ? websiteUrl(context, 'reschedule') : '';
}

/**
 * A cancellation of the line takes precedence over the status of its shipment, so one shipment can
 * contain lines with different statuses. `reached` has an entry for each step so far: with one
 * entry the cancellation is pending, with two or more the line counts as cancelled.
 */
export const statusOf = ({ status }: OrderedShipment, { cancellation }: OrderedLine): string => {
  if (!cancellation) return status;
  return cancellation.reached.length > 1 ? 'Canceled' : 'Cancel Pending';
};

/** Contains the order’s secret ID, so only people with the link can open the invoice. */
export const invoiceUrl = ({ id }: Order, { origin }: RequestContext) =>
  `${origin}/orders/invoices/${id}`;

/** The data for the order details screen. */
export function toOrderRecord(order: Order, context: RequestContext): OrderRecord {
  const { country, receiver, payment, coupon } = order;
  // `sum` returns one amount of this order by its name. The discount has to stay positive here,
  // because the order test subtracts it to get the grand total.
  const sum = summaryAmountsOf(order);
  // Undefined if the order has no matching store. Otherwise the order is presented as click &
  // collect: the flat number is left out, and the name, hours and place of the store are filled
  // in.
  const store = storesIn(country).find(({ code }) => code === order.storeCode);

  return {
    orderDate: order.createdAt,
    fullName: nameOf(order),
    phone: receiver.telephone,
    alternatePhone: receiver.alternateTelephone,
    email: order.email,
    currency: currencies[country],
    subTotal: sum('subTotal'),
    grandTotal: totalOf(order),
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
          storeName: store?.name[context.language],
          storeTiming: store?.hours[context.language],
          storePlaceId: store?.placeId,
        },
      },
      assemblyCharge: sum('assembly'),
      expressShippingCharge: sum('express'),
    },
    shippingItemsInfo: {
      shipments: order.shipments.map((shipment) => toShipmentRecord({ order, shipment }, context)),
    },
    paymentInfo: {
      paymentMode: payment.code,
      title: payment.title[context.language],
      codFee: sum('paymentCharge'),
    },
    promotionInfo: {
      discountAmt: sum('discount'),
      title: coupon?.title[context.language],
      couponCode: coupon?.code,
    },
    giftCardInfo: {
      redeemInfo: { redeemedAmount: sum('giftCard') },
      giftCards: order.giftCards?.map((card) => toGiftCard(card, order, context)),
    },
    tovraRedeemInfo: { redeemedAmount: sum('points') },
    walletRedeemInfo: { redeemedAmount: sum('wallet') },
  };
}

/**
 * Trimming removes the space that is left over when the first or last name is empty.
 */
const nameOf = ({ receiver }: Order) => `${receiver.firstName} ${receiver.lastName}`.trim();

export const companyOf = ({ receiver }: Order) => ({
  isUsedBillingAddress: Boolean(receiver.billCompany),
  companyName: receiver.companyName,
  TRN: receiver.taxNumber,
});

/**
 * Several values are sent under two names: the SKU also as `id`, the name also as `productName`,
 * and the delivery time of the recipient also as `deliveryDateTime`. `giftCardName` is the design,
 * not the name. The image gets a protocol-relative URL, unlike the images of order lines, which
 * start with the origin.
 */
export const toGiftCard = (
  { sku, name, design, image, price, recipient }: OrderedGiftCard,
  order: Order,
  context: RequestContext,
) => ({
  id: sku,
  sku,
  name: name[context.language],
  productName: name[context.language],
  giftCardName: design,
  productImage: protocolRelativeUrl(context, image),
  productPrice: fromMinorUnits(price, order.country),
  recipientInfo: { ...recipient, deliveryDateTime: recipient.deliverAt },
});

/**
 * `lsReference` replaces the first two characters of the number, so “BB1234” becomes “LS1234”.
 * This assumes a prefix of exactly two characters. The agreed day and the expected date are sent
 * separately, and the invoice becomes available once the shipment has a delivery time.
 */
function toShipmentRecord(
  { order, shipment }: ShipmentWithOrder,
  context: RequestContext,
): ShipmentRecord {
  const { number, status, day, time, expectedOn } = shipment;
  return {
    shipmentNo: number,
    lsReference: `LS${number.slice(2)}`,
    status,
    deliveryDate: day,
    expectedDeliveryDate: expectedOn,
    deliveryTimeSlot: time,
    invoiceEligible: Boolean(shipment.deliveredAt),
    items: shipment.lines.map((line) => toOrderLine(line, { order, shipment }, context)),
  };
}

/**
 * `price` is the regular price, and `specialPrice` is what the customer pays. For made-to-measure
 * items, `priceOf` divides the latter by the area: 900 for 3.6 m² gives 250. The divisor is at
 * least 1, so an item of 0.5 m², or one without a size, keeps its full price.
 */
function toOrderLine(
  line: OrderedLine,
  { order, shipment }: ShipmentWithOrder,
  context: RequestContext,
): OrderLine {
  // Uses the country of the order, not that of the request. The discount is subtracted in minor
  // units before it’s converted, which avoids rounding errors: 20000 − 15000 = 5000, or 50.00 with
  // two decimals.
  const money = (minorUnits: MinorUnits) => fromMinorUnits(minorUnits, order.country);
  // Sent as text, and as an empty string if nothing is charged for installation.
  const installation = installationOf(order, line);
  return {
    sku: line.sku,
    name: line.name[context.language],
    image: context.origin + line.image,
    url_key: line.urlKey,
    qtyOrdered: line.qty,
    qtyReturn: line.returned,
    specialPrice: priceOf(line, order),
    customizationInfo: measuresOf(line.size),
    price: money(line.regularPrice),
    discount: money(line.regularPrice - line.price),
    status: statusOf(shipment, line),
    isReturnable: line.isReturnable,
    isReturnEligible: canReturn(context.shop, shipment, line),
    installationInfo: installation > 0 ? String(installation) : '',
    awbNumber: shipment.deliveredAt ? `AWB${shipment.number}` : null,
    itemMode: '1',
  };
}

/** The unit price, or the price per square metre for made-to-measure items. */
export const priceOf = ({ price, size }: OrderedLine, { country }: Order): number =>
  fromMinorUnits(price, country) / Math.max(1, Number(size?.area.toFixed(2)) || 1);

/**
 * `shipment` has to be the very object from `order.shipments`, because `indexOf` compares by
 * identity: a copy would get the serial number 0. The expected date stands in until a day is set.
 * Missing times, links and pickup numbers are sent as empty strings rather than left out. The
 * tracking link exists only while the shipment is out for delivery, whereas the reschedule link
 * depends on the whole order.
 */
export const toTrackedShipment = (
  { order, shipment }: ShipmentWithOrder,
  context: RequestContext,
): TrackedShipment => ({
  OrderNumber: order.reference,
  referenceNumber: order.delivery === 'clickandcollect' ? `CNC${shipment.number}` : shipment.number,
  shipmentSerialNo: order.shipments.indexOf(shipment) + 1,
  totalShipments: order.shipments.length,
  trackingInfo: [{ statusCode: statusDetailsOf(shipment).tracking }],
  deliveryDate: shipment.day ?? shipment.expectedOn,
  deliveryTimeSlot: shipment.time ?? '',
  trackingLink: shipment.status === 'Out For Delivery' ? websiteUrl(context, 'track-order') : '',
  rescheduleLink: rescheduleLink(order, context),
  awsNo: order.pickupNumber ?? '',
  onlineOrder: order.isFromStore ? 'no' : 'yes',
  created: order.createdAt,
});
