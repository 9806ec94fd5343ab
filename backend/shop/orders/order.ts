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
  /** Random, because the order can be accessed with it. */
  id: string;
  /** The order number that customers see. */
  reference: string;
  delivery: DeliveryMethod | 'giftcard';
  /** Bought in a store. */
  isFromStore?: boolean;
  customerId?: string;
  email: string;
  country: Country;
  /** Messages about the order are in this language. */
  language: Language;
  createdAt: string;
  receiver: Address;
  storeCode?: string;
  /** The number to show at the store. */
  pickupNumber?: string;
  shipments: OrderedShipment[];
  giftCards?: OrderedGiftCard[];
  bill: BillEntry[];
  coupon?: { code: string; title: Text };
  /** The number of the gift card that was used. */
  giftCard?: string;
  /**
   * The payment method for the amount that isn’t covered by balances, with its payments and
   * refunds.
   */
  payment: { code: string; title: Text; transactions: Transaction[] };
  refunds: Refund[];
  /** "placed" once it’s paid, or due on delivery. "released" orders are cancelled as a whole. */
  state: 'unpaid' | 'placed' | 'released';
  cartId?: string;
}

export interface OrderedShipment {
  /**
   * Starts with the shipping class (WH, ST or CR), CN for pickup, GC for gift cards or BB for other
   * sellers.
   */
  number: string;
  /** Picked up in a store, or sent by email. */
  skipsTransit?: boolean;
  sellerId: string;
  sellerName: string;
  status: ShipmentStatus;
  expectedOn: string;
  /** The booked slot. */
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
  /** Paid and regular price per item. */
  price: MinorUnits;
  regularPrice: MinorUnits;
  /** Only for products that are cut to size. */
  size?: CutSize;
  isReturnable: boolean;
  /** The returned quantity. */
  returned: number;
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

/** Creates an unpaid order from a cart. */
export function createOrder(
  shop: Shop,
  cart: Cart & { address: Address },
  bill: CartTotals,
  { number, ...contact }: Pick<Order, 'email' | 'language'> & { number: number },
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
    ...contact,
    country,
    createdAt: shop.now().toISOString(),
    receiver: cart.address,
    storeCode: cart.storeCode,
    pickupNumber: isPickup ? `AWS${number}` : undefined,
    shipments: bill.shipments.map((shipment, index): OrderedShipment => ({
      number: `${shipmentPrefixOf(shipment, isPickup)}${number}${index + 1}`,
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

function shipmentPrefixOf({ seller, shippingClass }: Shipment, isPickup: boolean): string {
  if (isPickup) return 'CN';
  return seller.id === DEFAULT_SELLER ? shippingClass : 'BB';
}

export const toOrderedLine = (priced: PricedLine): OrderedLine => {
  const { line, product, regularPrice } = priced;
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
    isReturnable: !product.isFinalSale && !product.cutToSize,
    returned: 0,
  };
};
