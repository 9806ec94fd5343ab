import { balanceOf, move } from '../accounts';
import { sumOf } from '../bill';
import { cartById, reopenCart } from '../cart';
import { issueGiftCard } from '../cart/giftCards';
import { findMethod } from '../cart/paymentMethods';
import { giveBack, purseNames, purseOf } from '../cart/purses';
import { takeStock } from '../catalogue';
import { MINUTE } from '../days';
import { writeMoney } from '../money';
import { send } from '../outbox';
import { later } from '../state';
import type { Shop } from '../state';
import { linesOf } from './order';
import type { Order } from './order';
import { isCalledOff, moveShipment } from './stations';

/** How long a payment page may stay open. */
const PATIENCE = 30 * MINUTE;

/** Sets aside what an order wants: goods, and money of gift card, points and wallet. */
export function reserve(shop: Shop, order: Order) {
  settle(shop, order, 1);
  if (findMethod(order.payment.code)?.taken === 'later') confirm(shop, order);
  else later(shop, PATIENCE, () => release(shop, order));
}

/** The order counts. */
function confirm(shop: Shop, order: Order) {
  const { reference, country, email, language } = order;
  order.state = 'placed';
  const total = writeMoney(sumOf(order.bill), country);
  const words = {
    en: `Thank you! Your order ${reference} over ${total} is placed.`,
    ar: `شكراً لك! تم تقديم طلبك ${reference} بقيمة ${total}.`,
  };
  send(shop, email, words[language]);
  for (const { price, recipient } of order.giftCards ?? []) {
    const wait = Date.parse(recipient.deliverAt) - shop.now().getTime();
    later(shop, Math.max(0, wait || 0), () => {
      if (order.shipments.every(isCalledOff)) return;
      const { number, pin } = issueGiftCard(shop, country, price);
      const gift = `${recipient.note} ${writeMoney(price, country)}: ${number}, PIN ${pin}`;
      send(shop, recipient.email || recipient.mobile || email, gift.trim());
      for (const shipment of order.shipments) moveShipment(shop, { order, shipment });
    });
  }
}

/** Declined, given up or forgotten: everything that was set aside goes back, and so does the cart. */
export function release(shop: Shop, order: Order) {
  if (order.state !== 'unpaid') return;
  order.state = 'released';
  settle(shop, order, -1);
  const cart = cartById(shop, order.cartId);
  if (cart) reopenCart(cart);
}

function settle(shop: Shop, order: Order, direction: 1 | -1) {
  const { bill, country, reference } = order;
  if (!order.giftCards) {
    for (const { sku, qty } of linesOf(order)) takeStock(shop, sku, country, direction * qty);
  }
  for (const name of purseNames) {
    const amount = sumOf(bill, name);
    const purse = purseOf(shop, name, order);
    if (direction < 0) giveBack(shop, name, order, -amount);
    else if (purse) move(shop, purse, { amount, why: 'paid', order: reference });
  }
}

/**
 * Money has come for an order. What comes a second time, or for an order that was released, goes
 * back: its goods may be gone, and its shopper has the cart again.
 */
export function receivePayment(shop: Shop, order: Order) {
  const { payment, bill, reference, country } = order;
  const amount = sumOf(bill);
  move(shop, payment, { amount, why: 'paid', order: reference });
  if (order.state === 'unpaid') {
    confirm(shop, order);
    return;
  }
  move(shop, payment, { amount: -amount, why: 'given back', order: reference });
  const back = writeMoney(amount, country);
  const words = {
    en: `Order ${reference} no longer waits for your payment of ${back}. You get it back.`,
    ar: `لم يعد الطلب ${reference} بانتظار دفعتك ${back}. سنعيدها إليك.`,
  };
  send(shop, order.email, words[order.language]);
}

export const isPaid = ({ state, payment }: Order): boolean =>
  state === 'placed' && balanceOf(payment) > 0;
