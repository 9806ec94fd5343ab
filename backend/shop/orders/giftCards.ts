/*
 * Places an order for a single gift card without going through the cart. It checks the input,
 * prices the product and builds a complete order with one shipment and one line. The order is
 * stored as unpaid and then reserved; the card is sent once the payment has arrived.
 */
import { randomUUID } from 'node:crypto';

import { imagesOf } from '../../data/products';
import { text } from '../../data/text';
import { blankAddress } from '../cart';
import type { CustomerContext } from '../cart';
import { findMethod } from '../cart/paymentMethods';
import { priceLine } from '../cart/pricing';
import { findProduct } from '../catalogue';
import { customerOf } from '../customers';
import { addDays } from '../days';
import { ApiError } from '../state';
import type { Address } from '../types';
import { nextNumber, orders } from '.';
import { toOrderedLine } from './order';
import type { Order, OrderedGiftCard } from './order';
import { reserve } from './paying';

export interface GiftCardOrderInput {
  language: Order['language'];
  sku: string;
  design: string;
  /** The product finish that matches the design. */
  finish?: string;
  buyer: Pick<Address, 'firstName' | 'lastName' | 'telephone'> & { email: string };
  recipient: OrderedGiftCard['recipient'];
}

/** Gift cards are ordered without a cart, at the catalogue price. */
export function orderGiftCard(
  customerContext: CustomerContext,
  { sku, design, finish, buyer, recipient, language }: GiftCardOrderInput,
): Order {
  const { shop, country } = customerContext;
  const product = findProduct(shop, sku);
  // Covers both an unknown SKU and a product of another kind.
  if (product?.kind !== 'gift-card')
    throw new ApiError(text('This gift card isn’t available', 'بطاقة الهدايا هذه غير متوفرة'));
  if (!buyer.email || !recipient.name)
    throw new ApiError(
      text('Please enter the recipient’s details', 'يرجى إدخال بيانات مستلم بطاقة الهدايا'),
    );

  const priced = priceLine({ _id: sku, sku, qty: 1, options: [] }, product, country);
  // The chosen design's finish decides the picture. If there is none, the line keeps the image
  // from `toOrderedLine`.
  const [image] = imagesOf(product.kind, finish ?? product.finish);
  const line = { ...toOrderedLine(priced), ...(image && { image }) };
  // Taken before the order is stored, because storing it raises the next number. Number 100,006 in
  // the UAE gives the reference AEGC100006 and the shipment GC1000061.
  const number = nextNumber(shop);
  const { code, title } = findMethod('payfort')!;
  // Guests can order too; `customerId` is then undefined. The buyer's details overwrite the blank
  // address, whose other fields stay blank.
  const order: Order = {
    id: randomUUID(),
    reference: `${country.toUpperCase()}GC${number}`,
    delivery: 'giftcard',
    customerId: customerOf(customerContext)?._id,
    email: buyer.email,
    country,
    language,
    createdAt: shop.now().toISOString(),
    receiver: { ...blankAddress, ...buyer },
    shipments: [
      {
        number: `GC${number}1`,
        skipsTransit: true,
        sellerId: product.sellerId,
        sellerName: '',
        status: 'Processing',
        expectedOn: addDays(shop.now(), 0),
        lines: [line],
      },
    ],
    giftCards: [{ ...line, design, recipient }],
    bill: [{ kind: 'goods', amount: priced.subTotal, line: line.id }],
    payment: { code, title, transactions: [] },
    refunds: [],
    state: 'unpaid',
  };
  // Until it's placed, the order can be found by its token but not with `findOrder`.
  orders(shop).set(order.id, order);
  reserve(shop, order);
  return order;
}
