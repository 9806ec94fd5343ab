/*
 * Keeps hosted payment pages in the shop's state, keyed by a random id. A page is created only for
 * an order token that resolves, and both lookups throw an ApiError with status 404 instead of
 * returning undefined. Resetting the shop replaces its state map, so earlier pages are no longer
 * found.
 */
import { randomUUID } from 'node:crypto';

import { text } from '../../data/text';
import { findOrderByToken } from '../orders';
import type { Order } from '../orders/order';
import { defineState, ApiError } from '../state';
import type { Shop } from '../state';

/** A payment provider’s hosted payment page. */
export interface PaymentPage {
  id: string;
  provider: string;
  orderToken: string;
  /** The provider redirects to this website after the payment. */
  websiteOrigin: string;
}

const pages = defineState(() => new Map<string, PaymentPage>());

export function requireOrder(shop: Shop, token: string): Order {
  const order = findOrderByToken(shop, token);
  if (!order) throw new ApiError('There is no such order', 404);
  return order;
}

export function createPaymentPage(shop: Shop, payment: Omit<PaymentPage, 'id'>): PaymentPage {
  // Runs before anything is stored, so an unknown token leaves no page behind.
  requireOrder(shop, payment.orderToken);
  const page = { id: randomUUID(), ...payment };
  pages(shop).set(page.id, page);
  return page;
}

export function findPaymentPage(shop: Shop, id = ''): PaymentPage {
  const page = pages(shop).get(id);
  if (!page) throw new ApiError(text('This payment page has expired', 'صفحة الدفع هذه مغلقة'), 404);
  return page;
}
