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
import { CART_NOT_FOUND, cartById, deleteOpenCart, findCart, mergeCarts } from '.';
import type { Cart, CustomerContext } from '.';
import { linesWithout, setCartLines } from './lines';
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

/**
 * Cancels an order, even if it’s paid, and restores its cart, which replaces the customer’s current one. A guest may
 * have signed in since, so the order is identified by its token.
 */
export function restoreCart(customerContext: CustomerContext, token: string): Cart | undefined {
  const { shop } = customerContext;
  const order = findOrderByToken(shop, token);
  const customerId = customerContext.bearer ? requireCustomer(customerContext)._id : undefined;
  if (!order || (order.customerId && order.customerId !== customerId))
    throw new ApiError(CART_NOT_FOUND);
  if (order.giftCards) throw new ApiError(text('This order has no cart', 'لا توجد سلة لهذا الطلب'));

  const isRepeated = order.state === 'released';
  release(shop, order);
  // Guest carts aren’t moved to another country.
  const isAbroad = order.country !== customerContext.country;
  if (!order.cartId || (isAbroad && !order.customerId)) return undefined;
  if (customerId && !isAbroad && !isRepeated) deleteOpenCart(shop, customerId);
  if (!customerId || order.customerId) return findCart(customerContext, order.cartId);
  dropLinesOrderedSince(shop, order, customerId);
  return mergeCarts(customerContext, order.cartId);
}

/** Removes items from a guest’s cart that they ordered again after signing in. */
function dropLinesOrderedSince(shop: Shop, { cartId, createdAt }: Order, customerId: string) {
  const cart = cartById(shop, cartId);
  if (!cart || cart.mergedInto) return;
  const orderedSince = [...orders(shop).values()].filter(
    (order) =>
      order.customerId === customerId && order.state !== 'released' && order.createdAt > createdAt,
  );
  const orderedLines = orderedSince.flatMap((order) => cartById(shop, order.cartId)?.lines ?? []);
  setCartLines(shop, cart, linesWithout(cart.lines, orderedLines));
}
