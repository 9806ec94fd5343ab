import { balanceOf, addTransaction } from '../balanceAccounts';
import { sumOf } from '../bill';
import { cartById, reopenCart } from '../cart';
import { issueGiftCard } from '../cart/giftCards';
import { findMethod } from '../cart/paymentMethods';
import { refundToBalance, balanceTypes, findBalanceAccount } from '../cart/balances';
import { deductStock } from '../catalogue';
import { MINUTE } from '../days';
import { formatMoney } from '../money';
import { send } from '../outbox';
import { schedule } from '../state';
import type { Shop } from '../state';
import { linesOf } from './order';
import type { Order } from './order';
import { isFullyCancelled, advanceShipment } from './shipmentStatus';

/** How long a payment page may stay open. */
const PATIENCE = 30 * MINUTE;

/** Sets aside what an order wants: goods, and money of gift card, points and wallet. */
export function reserve(shop: Shop, order: Order) {
  settle(shop, order, 1);
  if (findMethod(order.payment.code)?.flow === 'later') confirm(shop, order);
  else schedule(shop, PATIENCE, () => release(shop, order));
}

/** The order counts. */
function confirm(shop: Shop, order: Order) {
  const { reference, country, email, language } = order;
  order.state = 'placed';
  const total = formatMoney(sumOf(order.bill), country);
  const words = {
    en: `Thank you! We’ve received your order ${reference} for ${total}.`,
    ar: `شكراً لك! تم تقديم طلبك ${reference} بقيمة ${total}.`,
  };
  send(shop, email, words[language]);
  for (const { price, recipient } of order.giftCards ?? []) {
    const wait = Date.parse(recipient.deliverAt) - shop.now().getTime();
    schedule(shop, Math.max(0, wait || 0), () => {
      if (order.shipments.every(isFullyCancelled)) return;
      const { number, pin } = issueGiftCard(shop, country, price);
      const gift = `${recipient.note} ${formatMoney(price, country)}: ${number}, PIN ${pin}`;
      send(shop, recipient.email || recipient.mobile || email, gift.trim());
      for (const shipment of order.shipments) advanceShipment(shop, { order, shipment });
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
    for (const { sku, qty } of linesOf(order)) deductStock(shop, sku, country, direction * qty);
  }
  for (const name of balanceTypes) {
    const amount = sumOf(bill, name);
    const purse = findBalanceAccount(shop, name, order);
    if (direction < 0) refundToBalance(shop, name, order, -amount);
    else if (purse) addTransaction(shop, purse, { amount, type: 'paid', order: reference });
  }
}

/**
 * Money has come for an order. What comes a second time, or for an order that was released, goes
 * back: its goods may be gone, and its shopper has the cart again.
 */
export function receivePayment(shop: Shop, order: Order) {
  const { payment, bill, reference, country } = order;
  const amount = sumOf(bill);
  addTransaction(shop, payment, { amount, type: 'paid', order: reference });
  if (order.state === 'unpaid') {
    confirm(shop, order);
    return;
  }
  addTransaction(shop, payment, { amount: -amount, type: 'refunded', order: reference });
  const back = formatMoney(amount, country);
  const words = {
    en: `We couldn’t accept your payment of ${back} for order ${reference}, so we’ve refunded it.`,
    ar: `لم يعد الطلب ${reference} بانتظار دفعتك ${back}. سنعيدها إليك.`,
  };
  send(shop, order.email, words[order.language]);
}

export const isPaid = ({ state, payment }: Order): boolean =>
  state === 'placed' && balanceOf(payment) > 0;
