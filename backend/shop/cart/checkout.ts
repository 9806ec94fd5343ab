/*
 * Turns a cart into an order and back. Placing an order works out the totals, runs the checks that
 * can reject the cart, then stores the order, locks the cart and reserves. Restoring finds the
 * order by its token, releases it and reopens the same cart in place of the customer’s open one.
 * The cart’s `isOrdered` flag links the two: it decides whether `findCart` still accepts the cart.
 */
import { text } from '../../data/text';
import { findProduct, stockOf } from '../catalogue';
import { customerOf, requireCustomer } from '../customers';
import { findOrderByToken, nextNumber, orders } from '../orders';
import { createOrder } from '../orders/order';
import type { Order } from '../orders/order';
import { release, reserve } from '../orders/paying';
import { ApiError } from '../state';
import type { Shop } from '../state';
import type { Language } from '../types';
import { CART_NOT_FOUND, cartById, deleteOpenCart, findCart } from '.';
import type { Cart, CustomerContext } from '.';
import { calculateTotals, checkoutErrorOf } from './totals';
import type { CartTotals } from './totals';

/**
 * Creates an order. It’s unpaid unless the payment is due on delivery. `cardNumber` has the card’s first and last
 * digits.
 */
export function placeOrder(
  customerContext: CustomerContext,
  cart: Cart,
  language: Language,
  cardNumber = '',
): Order {
  const { shop } = customerContext;
  const email = customerOf(customerContext)?.email ?? cart.email;
  const totals = calculateTotals(shop, cart);
  const { address } = cart;
  if (!address)
    throw new ApiError(text('Please add a delivery address', 'يرجى إضافة عنوان التوصيل'));
  if (!email)
    throw new ApiError(text('Please enter your email address', 'يرجى إدخال بريدك الإلكتروني'));
  const error = checkoutErrorOf(cart, totals);
  if (error) throw new ApiError(error);
  if (!totals.payment)
    throw new ApiError(text('Please choose a payment method', 'يرجى اختيار طريقة الدفع'));
  requireStock(shop, cart);
  requireEligibleCard(totals, cardNumber);

  // The number is taken after the checks, so a rejected checkout neither uses one up nor locks the
  // cart.
  const number = nextNumber(shop);
  const order = createOrder(shop, { ...cart, address }, totals, { number, email, language });
  orders(shop).set(order.id, order);
  cart.isOrdered = true;
  reserve(shop, order);
  return order;
}

function requireStock(shop: Shop, { lines, country }: Cart) {
  const line = lines.find(({ sku, qty }) => qty > stockOf(shop, sku, country));
  if (!line) return;
  const { en, ar } = findProduct(shop, line.sku)!.name;
  throw new ApiError(
    text(
      `The requested quantity is no longer available: ${en}`,
      `لم تعد الكمية المطلوبة متوفرة: ${ar}`,
    ),
  );
}

/** Bank offers require one of the bank’s cards. */
function requireEligibleCard({ coupons }: CartTotals, cardNumber: string) {
  // Coupons without a card list pass. For an offer with `cards: ['455701']`, the number must begin
  // with those six digits.
  const ineligibleOffer = coupons.find(
    ({ cards }) => cards && !cards.includes(cardNumber.slice(0, 6)),
  );
  if (!ineligibleOffer) return;
  const { en, ar } = ineligibleOffer.title;
  throw new ApiError(text(`This discount is only for ${en}`, `هذا الخصم مخصص فقط لـ ${ar}`));
}

/** Cancels an order, even if it’s paid. Its cart replaces the customer’s current one. */
export function restoreCart(customerContext: CustomerContext, orderToken: string): Cart {
  const { shop } = customerContext;
  const customerId = customerContext.bearer ? requireCustomer(customerContext)._id : undefined;
  const order = findOrderByToken(shop, orderToken);
  const cart = cartById(shop, order?.cartId);
  // An order without a customer can be restored with its token alone; a customer’s order also
  // needs that customer’s session.
  if (!order || !cart || (order.customerId && order.customerId !== customerId))
    throw new ApiError(CART_NOT_FOUND);

  // After a repeated request, the cart may have been ordered again.
  if (order.state !== 'released') {
    // The open cart is deleted before this one is reopened. In the other order, the customer would
    // have two open carts and `deleteOpenCart` could remove the restored one.
    release(shop, order);
    if (customerId) deleteOpenCart(shop, customerId);
    Object.assign(cart, { customerId, isOrdered: false });
  }
  // A signed-in customer gets their open cart whatever the ID; a guest whose cart has been ordered
  // again gets the error.
  return findCart(customerContext, cart._id);
}
