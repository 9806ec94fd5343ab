import { text } from '../../data/text';
import { findProduct } from '../catalogue';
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
import { availableQtyByLine } from './stock';
import { calculateTotals, checkoutErrorOf } from './totals';
import type { CartTotals } from './totals';

interface OrderOptions {
  /** The card’s first and last digits. */
  cardNumber?: string;
  /** Overrides the customer’s address. */
  email?: string;
}

/** Creates an order. It’s unpaid unless the payment is due on delivery. */
export function placeOrder(
  customerContext: CustomerContext,
  cart: Cart,
  language: Language,
  { cardNumber = '', email = customerOf(customerContext)?.email ?? cart.email }: OrderOptions = {},
): Order {
  const { shop } = customerContext;
  const totals = calculateTotals(shop, cart);
  const { address } = cart;
  if (totals.lines.length === 0) throw new ApiError(text('Your cart is empty', 'سلتك فارغة'));
  if (!address)
    throw new ApiError(text('Please add a delivery address', 'يرجى إضافة عنوان التوصيل'));
  if (!email)
    throw new ApiError(text('Please enter your email address', 'يرجى إدخال بريدك الإلكتروني'));
  requireStock(shop, cart);
  requireReadyForCheckout(cart, totals);
  requireEligibleCard(totals, cardNumber);

  const number = nextNumber(shop);
  const order = createOrder(shop, { ...cart, address }, totals, { number, email, language });
  orders(shop).set(order.id, order);
  cart.isOrdered = true;
  reserve(shop, order);
  return order;
}

function requireStock(shop: Shop, { lines, country }: Cart) {
  const available = availableQtyByLine(shop, lines, country);
  const unavailableLine = lines.find(({ _id, qty }) => qty > available.get(_id)!);
  if (!unavailableLine) return;
  const { en, ar } = findProduct(shop, unavailableLine.sku)!.name;
  const count = available.get(unavailableLine._id)!;
  throw new ApiError(
    count > 0
      ? text(
          `The requested quantity is no longer available. Only ${count} left: ${en}`,
          `لم تعد الكمية المطلوبة متوفرة، بقي ${count} فقط: ${ar}`,
        )
      : text(`The requested product is out of stock: ${en}`, `نفدت كمية المنتج المطلوب: ${ar}`),
  );
}

function requireReadyForCheckout(cart: Cart, totals: CartTotals) {
  const error = checkoutErrorOf(cart, totals);
  if (error) throw new ApiError(error);
  if (!totals.payment)
    throw new ApiError(text('Please choose a payment method', 'يرجى اختيار طريقة الدفع'));
}

/** Bank offers require one of the bank’s cards. */
function requireEligibleCard({ coupons }: CartTotals, cardNumber: string) {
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
  if (!order || !cart || (order.customerId && order.customerId !== customerId))
    throw new ApiError(CART_NOT_FOUND);

  // After a repeated request, the cart may have been ordered again.
  if (order.state !== 'released') {
    release(shop, order);
    if (customerId) deleteOpenCart(shop, customerId);
    Object.assign(cart, { customerId, isOrdered: false });
  }
  return findCart(customerContext, cart._id);
}
