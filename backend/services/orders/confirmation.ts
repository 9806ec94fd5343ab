import type { OrderDetails, PlacedShipment } from '#/core/records/orders';

import type { RequestContext } from '../../http/requestContext';
import { currencies } from '../../shop/money';
import type { Order, OrderedShipment } from '../../shop/orders/order';
import { measuresOf } from '../productFields';
import { summaryAmountsOf, totalOf } from './amounts';
import { companyOf, priceOf, toGiftCard } from './records';

/** Order details for the confirmation screen. */
export function toOrderDetails(order: Order, context: RequestContext): OrderDetails {
  const { country, receiver, payment, coupon, giftCards } = order;
  const sum = summaryAmountsOf(order);

  return {
    orderNo: order.reference,
    email: order.email,
    currency: currencies[country],
    subTotal: sum('subTotal'),
    orderTotal: totalOf(order),
    shippingCharge: sum('shipping'),
    codCharges: sum('paymentCharge'),
    expressShippingCharge: sum('express'),
    discountTotal: sum('discount'),
    assemblyCharge: sum('assembly'),
    couponCode: coupon?.code,
    gateway: payment.title[context.language],
    paymentMode: payment.code,
    shippingMethod: order.delivery,
    shippingDetails: [
      {
        fname: receiver.firstName,
        lname: receiver.lastName,
        flatNo: receiver.flatNo,
        address1: receiver.address1,
        address2: receiver.address2,
        telephone: receiver.telephone,
        alternatePhone: receiver.alternateTelephone,
        city: receiver.city,
        region: receiver.region,
        country: receiver.country,
        companyInfo: companyOf(order),
      },
    ],
    shipments: giftCards
      ? []
      : order.shipments.map((shipment) => toPlacedShipment(shipment, order, context)),
    giftCardInfo: {
      buyerInfo: {
        firstName: receiver.firstName,
        lastName: receiver.lastName,
        email: order.email,
        mobileNumber: receiver.telephone,
      },
      giftCards: giftCards?.map((card) => toGiftCard(card, order, context)),
      redeemInfo: { redeemedAmount: sum('giftCard') },
    },
    tovraRedeemInfo: { redeemedAmount: sum('points') },
    walletRedeemInfo: { redeemedAmount: sum('wallet') },
  };
}

const toPlacedShipment = (
  { number, sellerName, day, expectedOn, time, lines }: OrderedShipment,
  order: Order,
  context: RequestContext,
): PlacedShipment => ({
  shipmentNo: number,
  supplierInfo: sellerName,
  deliveryDate: day ?? expectedOn,
  timeSlot: time,
  items: lines.map((line) => ({
    id: line.sku,
    sku: line.sku,
    name: line.name[context.language],
    image: context.origin + line.image,
    qty: line.qty,
    nowPrice: priceOf(line, order),
    customizationInfo: measuresOf(line.size),
  })),
});
