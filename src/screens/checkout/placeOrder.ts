import { checkoutFailedEvent, getOrderComments, placeOrderEvent } from '#/core/analytics';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { DELIVERY_REVIEW, PURCHASED_CART } from '#/core/constants/storageKeys';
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
import { showOrderChangedToast } from './orderChanged';

interface CheckoutOrder {
  method: PaymentMethodRecord;
  isClickAndCollect: boolean;
  staysOnFailure: boolean;
  /** Tokens of the orders placed from this checkout before, and not paid. */
  previousOrders: string[];
  /** Called before the order is charged. */
  onPlaced?: (orderToken: string) => void;
}

/** Places and charges an order. */
export function placeCheckoutOrder(order: CheckoutOrder, getCard?: GetCard) {
  // The customer agrees to the total displayed at this moment.
  const { cartData } = store.getState().cart;
  return payAndNavigate({
    pay: getPaymentMethod(order.method)?.pay,
    placeOrder: (additionalInfo) => placeForDisplayedTotal(order, cartData, additionalInfo),
    getCard,
  });
}

/** Used by all payment methods. Returns the order token, or undefined after showing an error. */
async function placeForDisplayedTotal(
  { method, isClickAndCollect, staysOnFailure, previousOrders, onPlaced }: CheckoutOrder,
  cartData: Partial<CartOutput>,
  additionalInfo: AdditionalInfo = {},
): Promise<string | undefined> {
  // Placing it again would charge the customer twice.
  if (await resolveUnconfirmedOrder()) return undefined;
  await PURCHASED_CART.set(cartData).catch(logError);
  await reapplyBankOffer(cartData, additionalInfo.cardNumber);
  if (!(await confirmTotal(cartData))) return undefined;

  const deviceTracking = await getOrderComments({
    selectedPaymentItem: method,
    isClickAndCollect,
    previousOrdersNumbers: previousOrders,
  });
  const orderInfo = Object.entries(additionalInfo).filter(([, value]) => value);
  const result = await placeOrder(
    { deviceTracking, ...Object.fromEntries(orderInfo) },
    method.code ?? undefined,
  );
  if (result.success) {
    placeOrderEvent({ cartData, paymentMode: method.code ?? undefined });
    DELIVERY_REVIEW.set({ isEnable: true, count: 0 }).catch(logError);
    // The confirmation screen waits for the details. The order is valid even if they fail to load.
    void getOrderData(result.data);
    onPlaced?.(result.data);
    return result.data;
  }

  // The order may have been placed although the response was lost.
  if (await resolveUnconfirmedOrder()) return undefined;
  checkoutFailedEvent({ cartData });
  logCustomerPaymentJourney(undefined, { quote: cartData.items, paymentCode: method.code });
  errorToast(result.error.message);
  if (!staysOnFailure) navigate(SCREEN_NAME_MY_CART);
  return undefined;
}

/**
 * Sends a guest’s email address. Returns false after showing an error if that fails, or if the total differs from the
 * displayed one, for example because a price has changed.
 */
async function confirmTotal({ grandTotal }: Partial<CartOutput>): Promise<boolean> {
  const isGuest = !store.getState().auth.authToken;
  const { data: cart, error } = isGuest
    ? await setEmailToGuestCart(await readGuestEmail())
    : await viewCart();
  if (isGuest && error) errorToast(error.message);
  else if (cart && cart.grandTotal !== grandTotal) showOrderChangedToast();
  else return true;
  return false;
}
