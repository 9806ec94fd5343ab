/*
 * Takes an order from reservation to confirmation, or to cancellation. `reserve` takes the stock
 * and the balance amounts; the order is then confirmed at once or when `receivePayment` books the
 * remaining sum. Confirming sends the message and, for gift card orders, issues and delivers the
 * cards. `release` undoes the reservation and relies on the order's state to run only once.
 */
import { balanceOf, addTransaction } from '../balanceAccounts';
import { sumOf } from '../bill';
import { balanceTypes, findBalanceAccount } from '../cart/balances';
import { issueGiftCard } from '../cart/giftCards';
import { findMethod } from '../cart/paymentMethods';
import { deductStock } from '../catalogue';
import { formatMoney } from '../money';
import { send } from '../outbox';
import type { Shop } from '../state';
import { linesOf } from './order';
import type { Order } from './order';
import { creditRefunds, refundCancelled } from './refunds';
import { advanceShipment } from './shipmentStatus';

/** Deducts stock and balances. Payments on delivery confirm the order immediately. */
export function reserve(shop: Shop, order: Order) {
  const { bill, country, reference } = order;
  // Gift card orders never touch the stock, neither here nor in `release`.
  if (!order.giftCards) {
    for (const { sku, qty } of linesOf(order)) deductStock(shop, sku, country, qty);
  }
  for (const type of balanceTypes) {
    const account = findBalanceAccount(shop, type, order);
    // Balance amounts are negative in the bill, so adding one debits the account: -500 takes 500
    // from it.
    const amount = sumOf(bill, type);
    if (account) addTransaction(shop, account, { amount, type: 'paid', order: reference });
  }
  // No payment is booked on this path, so `isPaid` stays false until the order's payment has a
  // positive balance.
  if (findMethod(order.payment.code)?.flow === 'later') confirm(shop, order);
}

/** Confirms the order. Payments for paid or cancelled orders are refunded. */
export function receivePayment(shop: Shop, order: Order) {
  const { bill, payment, reference } = order;
  const amount = sumOf(bill);
  addTransaction(shop, payment, { amount, type: 'paid', order: reference });
  // A payment that comes too late stays in the history with its counter-entry: 900 paid and -900
  // refunded leave the balance as it was.
  if (order.state === 'unpaid') confirm(shop, order);
  else addTransaction(shop, payment, { amount: -amount, type: 'refunded', order: reference });
}

function confirm(shop: Shop, order: Order) {
  const { reference, country, email, language } = order;
  // Must come before the gift cards are sent. Their shipments advance at once, and an order that
  // isn't placed doesn't count as awaiting delivery, so points would be earned for each shipment
  // instead of after the last.
  order.state = 'placed';
  const total = formatMoney(sumOf(order.bill), country);
  const messages = {
    en: `Thank you! We’ve received your order ${reference} for ${total}.`,
    ar: `شكراً لك! تم تقديم طلبك ${reference} بقيمة ${total}.`,
  };
  send(shop, email, messages[language]);
  if (order.giftCards) sendGiftCards(shop, order);
}

function sendGiftCards(shop: Shop, order: Order) {
  const { giftCards = [], country, email, language } = order;
  for (const { price, recipient } of giftCards) {
    const { number, pin } = issueGiftCard(shop, country, price);
    const value = formatMoney(price, country);
    const messages = {
      en: `Your Velmora Home gift card for ${value}: ${number}, PIN ${pin}`,
      ar: `بطاقة هدية من فيلمورا هوم بقيمة ${value}: ${number}، الرقم السري ${pin}`,
    };
    const message = `${recipient.note} ${messages[language]}`;
    // Falls back to the buyer's email if the recipient has neither email nor mobile. `trim`
    // removes the space that an empty note leaves in front.
    send(shop, recipient.email || recipient.mobile || email, message.trim());
  }
  for (const shipment of order.shipments) advanceShipment(shop, { order, shipment });
}

/** Cancels the whole order: returns its items to stock, and its payments. */
export function release(shop: Shop, order: Order) {
  // A second run would put the same items back into stock again.
  if (order.state === 'released') return;
  // Covers what earlier refunds have left, as `refund` subtracts those already on the order.
  creditRefunds(shop, order, { resolution: 'refund', refunds: refundCancelled(order) });
  order.state = 'released';
  for (const { sku, qty, cancellation } of order.giftCards ? [] : linesOf(order)) {
    // The negative quantity adds to the stock. Lines with a cancellation of their own are skipped.
    if (!cancellation) deductStock(shop, sku, order.country, -qty);
  }
  // Set directly, because `setStatus` would earn points: a released order no longer awaits
  // delivery.
  for (const shipment of order.shipments) shipment.status = 'Canceled';
}

export const isPaid = ({ state, payment }: Order): boolean =>
  state === 'placed' && balanceOf(payment) > 0;
