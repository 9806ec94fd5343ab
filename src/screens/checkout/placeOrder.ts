import { checkoutFailedEvent, getOrderComments, placeOrderEvent } from '#/core/analytics';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { CHECKOUT_ORDERS, DELIVERY_REVIEW, PURCHASED_CART } from '#/core/constants/storageKeys';
import type { Address } from '#/core/records/address';
import type { CartOutput, PaymentMethodRecord } from '#/core/records/cart';
import { errorToast, logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { readGuestEmail } from '#/screens/address/guestEmail';
import { resolveUnconfirmedOrder } from '#/screens/cart/resolveUnconfirmedOrder';
import { placeOrder, setEmailToGuestCart, viewCart } from '#/services/cart';
import { getOrderData } from '#/services/orders';
import { logCustomerPaymentJourney } from '#/services/payments/journey';

import { reapplyBankOffer } from './payment/card/bankOffer';
import { payAndNavigate } from './payment/payAndNavigate';
import { getPaymentMethod } from './payment/methods';
import type { AdditionalInfo, GetCard } from './payment/pay';
import { hasAddress, saveDestination, sendPaymentMethod } from './payment/sendPaymentMethod';
import { isSameOrder, showOrderChangedToast } from './compareOrders';

interface CheckoutOrder {
  method: PaymentMethodRecord;
  isClickAndCollect: boolean;
  /** The displayed delivery address. */
  address: Address;
  /** The displayed email address. Defaults to the one the guest last entered. */
  email?: string;
  staysOnFailure: boolean;
  /** An order was placed from this checkout before, and not paid. */
  isRetry: boolean;
  /** Called before the order is charged. */
  onPlaced?: () => void;
}

/** Places and charges an order. */
export function placeCheckoutOrder(order: CheckoutOrder, getCard?: GetCard) {
  // The customer agrees to the cart as displayed at this moment.
  const { cartData } = store.getState().cart;
  return payAndNavigate({
    pay: getPaymentMethod(order.method)?.pay,
    placeOrder: (additionalInfo) => placeIfUnchanged(order, cartData, additionalInfo),
    getCard,
  });
}

/** Places the order unless it differs from the displayed cart. Used by all payment methods. */
async function placeIfUnchanged(
  order: CheckoutOrder,
  cartData: Partial<CartOutput>,
  additionalInfo: AdditionalInfo = {},
): Promise<string | undefined> {
  const { method, isClickAndCollect, staysOnFailure, isRetry } = order;
  if (await resolveUnconfirmedOrder()) return undefined;
  await PURCHASED_CART.set(cartData).catch(logError);
  await reapplyBankOffer(cartData, additionalInfo.cardNumber);
  if (!(await confirmUnchanged(cartData, order))) return undefined;

  const previousOrders = (isRetry && (await CHECKOUT_ORDERS.get().catch(logError))) || [];
  const deviceTracking = await getOrderComments({
    selectedPaymentItem: method,
    isClickAndCollect,
    previousOrdersNumbers: previousOrders,
  });
  const orderInfo = Object.entries({ email: order.email, ...additionalInfo }).filter(
    ([, value]) => value,
  );
  const result = await placeOrder(
    { deviceTracking, ...Object.fromEntries(orderInfo) },
    method.code ?? undefined,
  );
  if (result.success) {
    placeOrderEvent({ cartData, paymentMode: method.code ?? undefined });
    DELIVERY_REVIEW.set({ isEnable: true, count: 0 }).catch(logError);
    // The confirmation screen waits for the details. The order is valid even if they fail to load.
    void getOrderData(result.data);
    await CHECKOUT_ORDERS.set([...previousOrders, result.data]).catch(logError);
    order.onPlaced?.();
    return result.data;
  }

  // The order may have been placed although the response was lost.
  await viewCart();
  if (await resolveUnconfirmedOrder()) return undefined;
  checkoutFailedEvent({ cartData });
  logCustomerPaymentJourney(undefined, { quote: cartData.items, paymentCode: method.code });
  // The checkout screen prompts the customer to sign in again.
  if (store.getState().auth.isSessionExpired) return undefined;
  errorToast(result.error.message);
  if (!staysOnFailure) navigate(SCREEN_NAME_MY_CART);
  return undefined;
}

/**
 * Sends the email address, and the delivery address if it has changed, for example in another tab.
 * Then checks that the order is still the displayed one.
 */
async function confirmUnchanged(
  displayedCart: Partial<CartOutput>,
  { method, isClickAndCollect, address, email }: CheckoutOrder,
): Promise<boolean> {
  const isGuest = !store.getState().auth.authToken;
  const fetchCart = async () =>
    isGuest ? setEmailToGuestCart(email ?? (await readGuestEmail())) : viewCart();
  const { data: cart, error } = await fetchCart();
  const hasChanged = cart && !hasAddress(cart, address);
  // Orders don’t depend on the customer’s cart being fetched before, so that may fail.
  let message = isGuest ? error?.message : undefined;
  if (hasChanged) message = await sendPaymentMethod(method.code ?? '', isClickAndCollect, address);
  if (message !== undefined) errorToast(message);
  else if (isSameOrder(store.getState().cart.cartData, displayedCart)) return true;
  else {
    showOrderChangedToast();
    // If this response has the address in another format, it isn’t sent again next time.
    const current = hasChanged && (await fetchCart()).data;
    if (current) saveDestination(current);
  }
  return false;
}
