import { randomUUID } from 'node:crypto';

import { DEFAULT_SELLER } from '#/core/constants/limits';

import type { Cart, Delivery } from '../cart';
import type { Claim } from './claims';
import type { Coins } from '../money';
import { nothingToPay } from '../cart/paymentMethods';
import type { PricedLine } from '../cart/pricing';
import { planShipments } from '../cart/shipping';
import type { Shipment } from '../cart/shipping';
import type { Shop } from '../state';
import type { Bill } from '../cart/totals';
import type { Address, Country, Text } from '../types';

export interface Order {
  /** Nobody can guess it: who knows it may see the order. */
  id: string;
  /** The number on the parcel. */
  reference: string;
  delivery: Delivery | 'giftcard';
  /** Bought at a till, not in the app. */
  isFromStore?: boolean;
  customerId?: string;
  email: string;
  country: Country;
  /** The shopper's, in which the order is told from then on. */
  language: keyof Text;
  createdAt: string;
  receiver: Address;
  storeCode?: string;
  /** The store hands out, or looks up, the order by this number. */
  pickupNumber?: string;
  shipments: OrderedShipment[];
  giftCards?: OrderedGiftCard[];
  sums: OrderSums;
  coupon?: { code: string; title: Text };
  payment: { code: string; title: Text };
  /** An order counts once it is paid, or will be at the door. */
  state: 'unpaid' | 'placed' | 'abandoned';
  /** What it was made from, for a shopper whose payment fails. */
  cartId?: string;
}

export type OrderSums = Record<'subTotal' | 'total', Coins> &
  Partial<
    Record<
      | 'discount'
      | 'shipping'
      | 'assembly'
      | 'express'
      | 'paymentCharge'
      | 'giftCard'
      | 'points'
      | 'wallet',
      Coins
    >
  >;

export interface OrderedShipment {
  /** Begins with the kind of van: WH, ST, CR, CN for a pickup, GC, BB for another seller's. */
  number: string;
  sellerId: string;
  sellerName: string;
  status: ShipmentStatus;
  expectedOn: string;
  /** The agreed day and time. */
  day?: string;
  time?: string;
  deliveredAt?: string;
  lines: OrderedLine[];
  isRated?: boolean;
}

export type ShipmentStatus =
  | 'Processing'
  | 'Delivery Scheduled'
  | 'Rescheduled'
  | 'Out For Delivery'
  | 'Delivered'
  | 'Canceled';

export interface OrderedLine {
  sku: string;
  name: Text;
  picture: string;
  urlKey: string;
  qty: number;
  /** One piece: paid, and as it usually costs. */
  price: Coins;
  usualPrice: Coins;
  /** All pieces after promotions. */
  total: Coins;
  installation: Coins;
  isReturnable: boolean;
  returned: number;
  cancellation?: Claim;
}

export interface OrderedGiftCard {
  sku: string;
  name: Text;
  design: string;
  picture: string;
  price: Coins;
  recipient: { name: string; email: string; mobile: string; note: string; deliverAt: string };
}

/** A cart and its bill, written down as an order. */
export function writeOrder(
  shop: Shop,
  cart: Cart & { address: Address },
  bill: Bill,
  { number, ...shopper }: Pick<Order, 'email' | 'language'> & { number: number },
): Order {
  const { country, delivery } = cart;
  const isPickup = delivery === 'clickandcollect';
  const { payment: method = nothingToPay } = bill;
  const coupon = bill.coupons.find((each) => each.coupon.code)?.coupon;

  return {
    id: randomUUID(),
    reference: `${country.toUpperCase()}${isPickup ? 'CNC' : ''}${number}`,
    delivery,
    customerId: cart.customerId,
    ...shopper,
    country,
    createdAt: shop.now().toISOString(),
    receiver: cart.address,
    storeCode: cart.storeCode,
    pickupNumber: isPickup ? `AWS${number}` : undefined,
    shipments: planShipments(shop, cart, bill.lines).map((shipment, index): OrderedShipment => ({
      number: `${vanOf(shipment, isPickup)}${number}${index + 1}`,
      sellerId: shipment.seller.id,
      sellerName: shipment.seller.name,
      status: 'Processing',
      expectedOn: shipment.expectedOn,
      day: shipment.chosen?.day,
      time: shipment.chosen?.time,
      lines: shipment.lines.map(writeLine),
    })),
    sums: {
      subTotal: bill.subTotal,
      discount: bill.discount + bill.coupons.reduce((sum, { discount }) => sum + discount, 0),
      shipping: bill.shipping,
      assembly: bill.assembly + bill.options,
      express: bill.express,
      paymentCharge: bill.paymentCharge,
      giftCard: bill.giftCard,
      points: bill.points,
      wallet: bill.wallet,
      total: bill.total,
    },
    coupon: coupon && { code: coupon.code ?? '', title: coupon.title },
    payment: { code: method.code, title: method.title },
    state: method.isPaidLater ? 'placed' : 'unpaid',
    cartId: cart._id,
  };
}

function vanOf({ seller, freight }: Shipment, isPickup: boolean): string {
  if (isPickup) return 'CN';
  return seller.id === DEFAULT_SELLER ? freight : 'BB';
}

export const writeLine = ({ line, product, ...priced }: PricedLine): OrderedLine => ({
  sku: product.sku,
  name: product.name,
  picture: product.pictures[0] ?? '',
  urlKey: product.urlKey,
  qty: line.qty,
  price: priced.isFree ? 0 : priced.price,
  usualPrice: priced.usualPrice,
  total: priced.subTotal - priced.discount,
  installation: priced.options.reduce((sum, { total }) => sum + total, 0),
  isReturnable: !product.isFinalSale && !product.cutToSize,
  returned: 0,
});
