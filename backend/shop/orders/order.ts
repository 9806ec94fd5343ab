import { randomUUID } from 'node:crypto';

import { DEFAULT_SELLER } from '#/core/constants/limits';

import type { Transaction } from '../balanceAccounts';
import type { BillEntry } from '../bill';
import type { Cart, DeliveryMethod } from '../cart';
import { freePaymentMethod } from '../cart/paymentMethods';
import { unitPriceOf, cutSizeOf } from '../cart/pricing';
import type { CutSize, PricedLine } from '../cart/pricing';
import type { Shipment } from '../cart/shipping';
import type { CartTotals } from '../cart/totals';
import type { MinorUnits } from '../money';
import type { Shop } from '../state';
import type { Address, Country, Language, Text } from '../types';
import type { Claim } from './claims';
import type { Refund } from './refunds';
import type { ShipmentStatus } from './shipmentStatus';

export interface Order {
  /** Nobody can guess it: who knows it may see the order. */
  id: string;
  /** The number on the parcel. */
  reference: string;
  delivery: DeliveryMethod | 'giftcard';
  /** Bought at a till, not in the app. */
  isFromStore?: boolean;
  customerId?: string;
  email: string;
  country: Country;
  /** The shopper's, in which the order is told from then on. */
  language: Language;
  createdAt: string;
  receiver: Address;
  storeCode?: string;
  /** The store hands out, or looks up, the order by this number. */
  pickupNumber?: string;
  shipments: OrderedShipment[];
  giftCards?: OrderedGiftCard[];
  bill: BillEntry[];
  coupon?: { code: string; title: Text };
  /** The gift card that pays a part of it. */
  giftCard?: string;
  /** What pays the rest, and the money that came that way or went back. */
  payment: { code: string; title: Text; transactions: Transaction[] };
  refunds: Refund[];
  /** Points that it brought, as the money that they stand for. */
  earnedPoints?: MinorUnits;
  /** An order counts once it is paid, or will be at the door. */
  state: 'unpaid' | 'placed' | 'released';
  /** What it was made from. */
  cartId?: string;
}

export interface OrderedShipment {
  /** Begins with the kind of van: WH, ST, CR, CN for a pickup, GC, BB for another seller's. */
  number: string;
  /** Handed out in a store, or sent by mail. */
  skipsTransit?: boolean;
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

export interface OrderedLine {
  id: string;
  sku: string;
  name: Text;
  image: string;
  urlKey: string;
  qty: number;
  /** One piece: what it cost, and what it usually costs. */
  price: MinorUnits;
  regularPrice: MinorUnits;
  /** What is cut to size. */
  size?: CutSize;
  /** Came along for nothing, or nearly so, as long as the other goods earn it. */
  isGift: boolean;
  isReturnable: boolean;
  /** How many were sent back without another piece in their place, and how many ever for money. */
  returned: number;
  refunded: number;
  /** When the last piece came that took the place of another. */
  replacedAt?: string;
  cancellation?: Claim;
}

export interface OrderedGiftCard {
  sku: string;
  name: Text;
  design: string;
  image: string;
  price: MinorUnits;
  recipient: { name: string; email: string; mobile: string; note: string; deliverAt: string };
}

export const linesOf = ({ shipments }: Order): OrderedLine[] =>
  shipments.flatMap(({ lines }) => lines);

/** A cart and its bill, written down as an order. */
export function createOrder(
  shop: Shop,
  cart: Cart & { address: Address },
  bill: CartTotals,
  { number, ...shopper }: Pick<Order, 'email' | 'language'> & { number: number },
): Order {
  const { country, delivery } = cart;
  const isPickup = delivery === 'clickandcollect';
  const { code, title } = bill.payment ?? freePaymentMethod;
  const coupon = bill.coupons.find((each) => each.code);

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
    shipments: bill.shipments.map((shipment, index): OrderedShipment => ({
      number: `${vanOf(shipment, isPickup)}${number}${index + 1}`,
      skipsTransit: isPickup,
      sellerId: shipment.seller.id,
      sellerName: shipment.seller.name,
      status: shipment.bookedSlot ? 'Delivery Scheduled' : 'Processing',
      expectedOn: shipment.expectedOn,
      day: shipment.bookedSlot?.day,
      time: shipment.bookedSlot?.time,
      lines: shipment.lines.map(toOrderedLine),
    })),
    bill: bill.entries,
    coupon: coupon && { code: coupon.code ?? '', title: coupon.title },
    giftCard: cart.giftCard,
    payment: { code, title, transactions: [] },
    refunds: [],
    state: 'unpaid',
    cartId: cart._id,
  };
}

function vanOf({ seller, shippingClass }: Shipment, isPickup: boolean): string {
  if (isPickup) return 'CN';
  return seller.id === DEFAULT_SELLER ? shippingClass : 'BB';
}

export const toOrderedLine = (priced: PricedLine): OrderedLine => {
  const { line, product, regularPrice, promotion, discount } = priced;
  return {
    id: line._id,
    sku: product.sku,
    name: product.name,
    image: product.images[0] ?? '',
    urlKey: product.urlKey,
    qty: line.qty,
    price: unitPriceOf(priced),
    regularPrice,
    size: cutSizeOf(priced),
    isGift: promotion?.rule === 'freebie' && discount > priced.price * (line.qty - 1),
    isReturnable: !product.isFinalSale && !product.cutToSize,
    returned: 0,
    refunded: 0,
  };
};
