import { balanceOf, addTransaction } from '../balanceAccounts';
import { sumOf } from '../bill';
import { cartById, reopenCart } from '../cart';
import { issueGiftCard } from '../cart/giftCards';
import { findMethod } from '../cart/paymentMethods';
import { refundToBalance, balanceTypes, findBalanceAccount } from '../cart/balances';
import { deductStock } from '../catalogue';
import { formatMoney } from '../money';
import type { MinorUnits } from '../money';
import { send } from '../outbox';
import { schedule } from '../state';
import type { Shop } from '../state';
import { hasReached } from './claims';
import { linesOf } from './order';
import type { Order } from './order';
import type { Refund } from './refunds';
import { isFullyCancelled, advanceShipment } from './shipmentStatus';

/** Reserves stock and balances. */
export function reserve(shop: Shop, order: Order) {
  settle(shop, order, 1);
  if (findMethod(order.payment.code)?.flow === 'later') confirm(shop, order);
}

function confirm(shop: Shop, order: Order) {
  const { reference, country, email, language } = order;
  order.state = 'placed';
  const total = formatMoney(sumOf(order.bill), country);
  const messages = {
    en: `Thank you! We’ve received your order ${reference} for ${total}.`,
    ar: `شكراً لك! تم تقديم طلبك ${reference} بقيمة ${total}.`,
  };
  send(shop, email, messages[language]);
  for (const { price, recipient } of order.giftCards ?? []) {
    const delay = Date.parse(recipient.deliverAt) - shop.now().getTime();
    schedule(shop, Math.max(0, delay || 0), () => {
      if (order.shipments.every(isFullyCancelled)) return;
      const { number, pin } = issueGiftCard(shop, country, price);
      const value = formatMoney(price, country);
      const giftMessages = {
        en: `Your Velmora Home gift card for ${value}: ${number}, PIN ${pin}`,
        ar: `بطاقة هدية من فيلمورا هوم بقيمة ${value}: ${number}، الرقم السري ${pin}`,
      };
      const message = `${recipient.note} ${giftMessages[language]}`;
      send(shop, recipient.email || recipient.mobile || email, message.trim());
      for (const shipment of order.shipments) advanceShipment(shop, { order, shipment });
    });
  }
}

/** Returns stock and balances, refunds the payment, and reopens the cart. */
export function release(shop: Shop, order: Order) {
  if (order.state === 'released') return;
  if (isPaid(order)) refund(shop, order, sumOf(order.bill) - refundedFrom(order, 'method'));
  order.state = 'released';
  settle(shop, order, -1);
  const cart = cartById(shop, order.cartId);
  if (cart) reopenCart(cart);
  for (const shipment of order.shipments) shipment.status = 'Canceled';
}

function settle(shop: Shop, order: Order, direction: 1 | -1) {
  const { bill, country, reference } = order;
  if (!order.giftCards) {
    for (const { sku, qty, cancellation } of linesOf(order)) {
      const isReturned = cancellation && hasReached(cancellation, 'cancelapproved');
      if (!isReturned) deductStock(shop, sku, country, direction * qty);
    }
  }
  for (const type of balanceTypes) {
    const amount = sumOf(bill, type) + refundedFrom(order, type);
    const account = findBalanceAccount(shop, type, order);
    if (direction < 0) refundToBalance(shop, type, order, -amount);
    else if (account) addTransaction(shop, account, { amount, type: 'paid', order: reference });
  }
}

/** The amount already refunded for cancelled items. */
const refundedFrom = (order: Order, source: Refund['source']): MinorUnits =>
  linesOf(order)
    .flatMap(({ cancellation }) =>
      cancellation && hasReached(cancellation, 'refundcredited') ? cancellation.refunds : [],
    )
    .reduce((sum, refund) => (refund.source === source ? sum + refund.amount : sum), 0);

/**
 * Confirms the order. Refunds a duplicate payment, or one for a released order: its items may be
 * sold out, and the customer has the cart back.
 */
export function receivePayment(shop: Shop, order: Order) {
  addTransaction(shop, order.payment, {
    amount: sumOf(order.bill),
    type: 'paid',
    order: order.reference,
  });
  if (order.state === 'unpaid') confirm(shop, order);
  else refund(shop, order, sumOf(order.bill));
}

function refund(shop: Shop, order: Order, amount: MinorUnits) {
  if (amount <= 0) return;
  const { payment, reference, country } = order;
  addTransaction(shop, payment, { amount: -amount, type: 'refunded', order: reference });
  const total = formatMoney(amount, country);
  const messages = {
    en: `We couldn’t accept your payment of ${total} for order ${reference}, so we’ve refunded it.`,
    ar: `لم يعد الطلب ${reference} بانتظار دفعتك ${total}. سنعيدها إليك.`,
  };
  send(shop, order.email, messages[order.language]);
}

export const isPaid = ({ state, payment }: Order): boolean =>
  state === 'placed' && balanceOf(payment) > 0;
