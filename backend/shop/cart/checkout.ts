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
import { CART_NOT_FOUND, cartById, findCart, mergeCarts } from '.';
import type { Cart, Shopper } from '.';
import { availableQtyByLine } from './stock';
import { calculateTotals, checkoutErrorOf } from './totals';
import type { CartTotals } from './totals';

/** What an order tells besides its cart. */
interface Particulars {
  /** Of the card that pays: its first and last digits. */
  cardNumber?: string;
  /** Where to write to, if not to the customer's own address. */
  email?: string;
}

/** Turns a cart into an order: paid at the door, or still to be paid. */
export function placeOrder(
  shopper: Shopper,
  cart: Cart,
  language: Language,
  { cardNumber = '', email = customerOf(shopper)?.email ?? cart.email }: Particulars = {},
): Order {
  const { shop } = shopper;
  const bill = calculateTotals(shop, cart);
  const { address } = cart;
  if (bill.lines.length === 0) throw new ApiError(text('Your cart is empty', 'سلتك فارغة'));
  if (!address)
    throw new ApiError(text('Please add a delivery address', 'يرجى إضافة عنوان التوصيل'));
  if (!email)
    throw new ApiError(text('Please enter your email address', 'يرجى إدخال بريدك الإلكتروني'));
  requireStock(shop, cart);
  requireTerms(cart, bill);
  requireCard(bill, cardNumber);

  const number = nextNumber(shop);
  const order = createOrder(shop, { ...cart, address }, bill, { number, email, language });
  orders(shop).set(order.id, order);
  cart.isOrdered = true;
  reserve(shop, order);
  return order;
}

function requireStock(shop: Shop, { lines, country }: Cart) {
  const left = availableQtyByLine(shop, lines, country);
  const short = lines.find(({ _id, qty }) => qty > left.get(_id)!);
  if (!short) return;
  const { en, ar } = findProduct(shop, short.sku)!.name;
  const count = left.get(short._id)!;
  throw new ApiError(
    count > 0
      ? text(
          `The requested quantity is no longer available. Only ${count} left: ${en}`,
          `لم تعد الكمية المطلوبة متوفرة، بقي ${count} فقط: ${ar}`,
        )
      : text(`The requested product is out of stock: ${en}`, `نفدت كمية المنتج المطلوب: ${ar}`),
  );
}

function requireTerms(cart: Cart, bill: CartTotals) {
  const obstacle = checkoutErrorOf(cart, bill);
  if (obstacle) throw new ApiError(obstacle);
  if (!bill.payment)
    throw new ApiError(text('Please choose a payment method', 'يرجى اختيار طريقة الدفع'));
}

/** What a bank takes off is for its own cards. */
function requireCard({ coupons }: CartTotals, cardNumber: string) {
  const other = coupons.find(({ cards }) => cards && !cards.includes(cardNumber.slice(0, 6)));
  if (!other) return;
  const { en, ar } = other.title;
  throw new ApiError(text(`This discount is only for ${en}`, `هذا الخصم مخصص فقط لـ ${ar}`));
}

/** What became of an ordered cart that still waits to be paid. */
export function unpaidOrderOf(shopper: Shopper, cartId?: string | null): Order | undefined {
  const cart = cartById(shopper.shop, cartId ?? '');
  if (!cart?.isOrdered || cart.customerId !== customerOf(shopper)?._id) return undefined;
  return [...orders(shopper.shop).values()].find(
    (order) => order.cartId === cart._id && order.state === 'unpaid',
  );
}

/**
 * Gives up the payment of an order: its cart is the shopper's again, if it had one. A guest may have
 * signed in since, and is known by the order's token.
 */
export function restoreCart(shopper: Shopper, token: string): Cart | undefined {
  const { shop } = shopper;
  const order = findOrderByToken(shop, token);
  const customerId = shopper.bearer ? requireCustomer(shopper)._id : undefined;
  if (!order || (order.customerId && order.customerId !== customerId))
    throw new ApiError(CART_NOT_FOUND);
  if (order.state === 'placed')
    throw new ApiError(text('This order has already been placed', 'تم تقديم هذا الطلب من قبل'));

  release(shop, order);
  // A guest finds the goods where they were chosen, as a customer does.
  const isAbroad = !order.customerId && order.country !== shopper.country;
  if (!order.cartId || isAbroad) return undefined;
  const isTakenOver = customerId && !order.customerId;
  return isTakenOver ? mergeCarts(shopper, order.cartId) : findCart(shopper, order.cartId);
}
