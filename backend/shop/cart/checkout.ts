import { text } from '../../data/text';
import { piecesOf, stockOf } from '../catalogue';
import { customerOf } from '../customers';
import { findOrderByToken, nextNumber, orders } from '../orders';
import { writeOrder } from '../orders/order';
import type { Order } from '../orders/order';
import { release, reserve } from '../orders/paying';
import { Refusal } from '../state';
import type { Shop } from '../state';
import type { Text } from '../types';
import { NO_CART, cartById, createCart, findCart } from '.';
import type { Cart, Shopper } from '.';
import { addLines } from './lines';
import { billCart, obstacleOf } from './totals';
import type { Bill } from './totals';

/** Turns a cart into an order: paid at the door, or still to be paid on a payment page. */
export function placeOrder(shopper: Shopper, cart: Cart, language: keyof Text): Order {
  const { shop } = shopper;
  const bill = billCart(shop, cart);
  const { address } = cart;
  const email = customerOf(shopper)?.email ?? cart.email;
  if (bill.lines.length === 0) throw new Refusal(text('Your cart is empty', 'سلتك فارغة'));
  if (!address)
    throw new Refusal(text('Please add a delivery address', 'يرجى إضافة عنوان التوصيل'));
  if (!email)
    throw new Refusal(text('Please enter your email address', 'يرجى إدخال بريدك الإلكتروني'));
  requireStock(shop, cart);
  requireTerms(cart, bill);

  const number = nextNumber(shop);
  const order = writeOrder(shop, { ...cart, address }, bill, { number, email, language });
  orders(shop).set(order.id, order);
  cart.isOrdered = true;
  reserve(shop, order);
  return order;
}

/** Counts pieces: a set and one of its members may want the same one. */
function requireStock(shop: Shop, { lines, country }: Cart) {
  const wanted = new Map<string, number>();
  for (const { sku, qty } of lines) {
    for (const piece of piecesOf(shop, sku)) {
      wanted.set(piece.sku, (wanted.get(piece.sku) ?? 0) + piece.quantity * qty);
    }
  }
  for (const [sku, count] of wanted) {
    if (count > stockOf(shop, sku, country)) {
      throw new Refusal(
        text(
          'We no longer have the requested quantity of a product in your cart',
          'لم تعد الكمية المطلوبة من أحد منتجات سلتك متوفرة',
        ),
      );
    }
  }
}

function requireTerms(cart: Cart, bill: Bill) {
  const obstacle = obstacleOf(cart, bill);
  if (obstacle) throw new Refusal(obstacle);
  if (!bill.payment)
    throw new Refusal(text('Please choose a payment method', 'يرجى اختيار طريقة الدفع'));
  const isLate = bill.shipments.some(({ id, chosen }) => cart.times?.[id] && !chosen);
  if (isLate) {
    throw new Refusal(
      text(
        'The requested delivery time has passed, please choose another',
        'انقضى وقت التوصيل المطلوب، يرجى اختيار وقت آخر',
      ),
    );
  }
}

/** What became of an ordered cart that still waits to be paid. */
export function unpaidOrderOf(shopper: Shopper, cartId?: string | null): Order | undefined {
  const cart = cartById(shopper.shop, cartId ?? '');
  if (!cart?.isOrdered || cart.customerId !== customerOf(shopper)?._id) return undefined;
  return [...orders(shopper.shop).values()].find(
    (order) => order.cartId === cart._id && order.state === 'unpaid',
  );
}

/** The cart of an order that was never paid becomes the shopper's again, once. */
export function restoreCart(shopper: Shopper, token: string): Cart {
  const { shop, country } = shopper;
  const order = findOrderByToken(shop, token);
  const ordered = cartById(shop, order?.cartId);
  if (!order || !ordered || order.customerId !== customerOf(shopper)?._id) {
    throw new Refusal(NO_CART);
  }
  if (order.state === 'placed')
    throw new Refusal(text('This order has been placed already', 'تم تقديم هذا الطلب من قبل'));
  if (order.restoredTo) return findCart(shopper, order.restoredTo);

  release(shop, order);
  const cart = order.customerId ? findCart(shopper) : createCart(shop, country);
  const newer = cart.lines;
  Object.assign(cart, { ...ordered, _id: cart._id, isOrdered: false, lines: [] });
  addLines(shop, cart, ordered.lines);
  addLines(shop, cart, newer);
  order.restoredTo = cart._id;
  return cart;
}
