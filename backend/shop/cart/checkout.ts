import { text } from '../../data/text';
import { addLines } from './lines';
import { NO_CART, cartById, createCart, findCart } from '.';
import type { Cart, Shopper } from '.';
import { piecesOf, stockOf, takeStock } from '../catalogue';
import { customerOf, customers } from '../customers';
import { findGiftCard } from './giftCards';
import { movePoints, pointWorth } from '../customers/loyalty';
import { toAmount } from '../money';
import { writeOrder } from '../orders/order';
import type { Order } from '../orders/order';
import { findOrderByToken, nextNumber, orders } from '../orders';
import { Refusal } from '../state';
import type { Shop } from '../state';
import { billCart, obstacleOf } from './totals';
import type { Bill } from './totals';
import type { Text } from '../types';
import { moveMoney } from '../customers/wallets';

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
  requireTerms(cart, bill, language);

  const number = nextNumber(shop);
  const order = writeOrder(shop, { ...cart, address }, bill, { number, email, language });
  settle(shop, order, cart, 1);
  cart.isOrdered = true;
  orders(shop).set(order.id, order);
  return order;
}

/** Counts pieces: a set and one of its members may want the same one. */
function requireStock(shop: Shop, { lines, country }: Cart) {
  const wanted = new Map<string, number>();
  for (const { sku, qty } of lines) {
    for (const piece of piecesOf(sku)) {
      wanted.set(piece.sku, (wanted.get(piece.sku) ?? 0) + piece.quantity * qty);
    }
  }
  for (const [sku, count] of wanted) {
    if (count > stockOf(shop, sku, country)) {
      throw new Refusal('We no longer have the requested quantity of a product in your cart');
    }
  }
}

function requireTerms(cart: Cart, bill: Bill, language: keyof Text) {
  const obstacle = obstacleOf(cart, bill);
  if (obstacle) throw new Refusal(obstacle[language]);
  if (!bill.payment)
    throw new Refusal(text('Please choose a payment method', 'يرجى اختيار طريقة الدفع'));
  const isLate = bill.shipments?.some(({ id, chosen }) => cart.times?.[id] && !chosen);
  if (isLate) throw new Refusal('The requested delivery time has passed, please choose another');
}

/**
 * Goods leave the shop, and what the shopper had with it pays for them. With -1 all of it goes
 * back.
 */
function settle(shop: Shop, order: Order, cart: Cart, direction: 1 | -1) {
  const { country } = order;
  const { giftCard: fromCard = 0, points: fromPoints = 0, wallet: fromWallet = 0 } = order.sums;
  for (const { sku, qty } of cart.lines) takeStock(shop, sku, country, direction * qty);

  const giftCard = findGiftCard(shop, cart.giftCard ?? '');
  if (giftCard) giftCard.balance -= direction * fromCard;

  const customer = customers(shop).get(order.customerId ?? '');
  if (customer && fromPoints > 0) {
    const points = Math.ceil(
      Number((toAmount(fromPoints, country) / pointWorth[country]).toFixed(3)),
    );
    movePoints(shop, customer, direction > 0 ? 'redeem' : 'reward', points);
  }
  if (customer && fromWallet > 0) {
    const title = direction > 0 ? `Paid for order ${order.reference}` : 'Payment returned';
    moveMoney(shop, customer, country, { amount: -direction * fromWallet, title });
  }
}

/** The cart of an order that was never paid becomes the shopper's again. */
export function restoreCart(shopper: Shopper, token: string): Cart {
  const { shop, country } = shopper;
  const order = findOrderByToken(shop, token);
  const ordered = cartById(shop, order?.cartId);
  if (!order || !ordered || order.customerId !== customerOf(shopper)?._id) {
    throw new Refusal(NO_CART);
  }
  if (order.state === 'placed')
    throw new Refusal(text('This order has been placed already', 'تم تقديم هذا الطلب من قبل'));
  if (order.state === 'abandoned') return findCart(shopper, order.cartId);

  settle(shop, order, ordered, -1);
  const cart = order.customerId ? findCart(shopper) : createCart(shop, country);
  const newer = cart.lines;
  Object.assign(cart, { ...ordered, _id: cart._id, isOrdered: false, lines: [] });
  addLines(shop, cart, ordered.lines);
  addLines(shop, cart, newer);
  order.state = 'abandoned';
  order.cartId = cart._id;
  return cart;
}
