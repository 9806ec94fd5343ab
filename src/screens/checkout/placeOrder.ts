import { checkoutFailedEvent, getOrderComments, placeOrderEvent } from '#/core/analytics';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { DELIVERY_REVIEW, PURCHASED_CART } from '#/core/constants/storageKeys';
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
import { sendDeliveryAddress } from './payment/sendPaymentMethod';
import { isSameOrder, showOrderChangedToast } from './compareOrders';

interface CheckoutOrder {
  method: PaymentMethodRecord;
  isClickAndCollect: boolean;
  /** Where the shopper reads that it goes. */
  address: Address;
  /** Where to write to, as the screen shows it; else to the address that is known already. */
  email?: string;
  staysOnFailure: boolean;
  /** Tokens of what was ordered from this checkout before, and not paid. */
  previousOrders: string[];
}

/** Places an order and has it paid. Gives its token, if there is one by then. */
export function placeCheckoutOrder(order: CheckoutOrder, getCard?: GetCard) {
  // The shopper agrees with the press to what the screen shows by then.
  const { cartData } = store.getState().cart;
  return payAndNavigate({
    pay: getPaymentMethod(order.method)?.pay,
    place: (additionalInfo) => placeAsShown(order, cartData, additionalInfo),
    getCard,
  });
}

/** The common step of all ways to pay: the order goes out if the cart is what the shopper saw. */
async function placeAsShown(
  order: CheckoutOrder,
  cartData: Partial<CartOutput>,
  additionalInfo: AdditionalInfo = {},
): Promise<string | undefined> {
  const { method, isClickAndCollect, staysOnFailure, previousOrders } = order;
  if (await resolveUnconfirmedOrder()) return undefined;
  await PURCHASED_CART.set(cartData).catch(logError);
  await reapplyBankOffer(cartData, additionalInfo.cardNumber);
  if (!(await isAsShown(cartData, order))) return undefined;

  const deviceTracking = await getOrderComments({
    selectedPaymentItem: method,
    isClickAndCollect,
    previousOrdersNumbers: previousOrders,
  });
  const told = Object.entries({ email: order.email, ...additionalInfo }).filter(([, it]) => it);
  const placed = await placeOrder({ deviceTracking, ...Object.fromEntries(told) });
  if (placed.success) {
    placeOrderEvent({ cartData, paymentMode: method.code ?? undefined });
    DELIVERY_REVIEW.set({ isEnable: true, count: 0 }).catch(logError);
    // The order stands, whether its details come or not: the confirmation waits for them.
    void getOrderData(placed.data);
    return placed.data;
  }

  // What failed may have been no more than the answer.
  await viewCart();
  if (await resolveUnconfirmedOrder()) return undefined;
  checkoutFailedEvent({ cartData });
  logCustomerPaymentJourney(undefined, { quote: cartData.items, paymentCode: method.code });
  // The checkout itself asks whose session has ended to sign in again.
  if (store.getState().auth.isSessionExpired) return undefined;
  errorToast(placed.error.message);
  if (!staysOnFailure) navigate(SCREEN_NAME_MY_CART);
  return undefined;
}

/** Another tab may have sent the cart elsewhere: it goes where this screen says, at what it says. */
async function isAsShown(
  shown: Partial<CartOutput>,
  { isClickAndCollect, address, email }: CheckoutOrder,
): Promise<boolean> {
  const isGuest = !store.getState().auth.authToken;
  const told = isGuest ? await setEmailToGuestCart(email ?? (await readGuestEmail())) : undefined;
  const { data: cart, error } = told?.error
    ? told
    : await sendDeliveryAddress(isClickAndCollect, address);
  if (error) errorToast(error.message);
  else if (isSameOrder(cart, shown)) return true;
  else showOrderChangedToast();
  return false;
}
