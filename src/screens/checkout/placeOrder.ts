import { checkoutFailedEvent, getOrderComments, placeOrderEvent } from '#/core/analytics';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import {
  DELIVERY_REVIEW,
  PURCHASED_CART,
  VL_ONLINE_GUEST_EMAIL,
} from '#/core/constants/storageKeys';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { errorToast, logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { store } from '#/core/store';
import { deviceStore } from '#/platform/deviceStore';
import { placeOrder, setEmailToGuestCart } from '#/services/cart';
import { getOrderData } from '#/services/orders';
import { clearCurrentCartData } from '#/services/session';

interface Order {
  method: PaymentMethodRecord;
  isClickAndCollect: boolean;
  staysOnFailure: boolean;
}

/** Orders placed in this run; the shop's comments on the next one name them. */
const placedBefore: string[] = [];

/** Places an order that needs no payment in the app, and shows it. */
export async function placeCheckoutOrder({ method, isClickAndCollect, staysOnFailure }: Order) {
  const { auth, cart } = store.getState();
  const { cartData } = cart;
  const keep = (key: string, value: object) =>
    deviceStore.set(key, JSON.stringify(value)).catch(logError);
  await keep(PURCHASED_CART, cartData);

  if (!auth.authToken) {
    const { success, error } = await tellGuestEmail();
    if (!success) return errorToast(error?.message, auth.language);
  }
  const deviceTracking = await getOrderComments({
    selectedPaymentItem: method,
    isClickAndCollect,
    previousOrdersNumbers: placedBefore,
  });
  const { data: orderToken, success, error } = await placeOrder({ deviceTracking });
  if (!success) {
    checkoutFailedEvent({ cartData });
    errorToast(error.message, auth.language);
    if (!staysOnFailure) navigate(SCREEN_NAME_MY_CART);
    return;
  }

  placeOrderEvent({ cartData, paymentMode: method.code ?? undefined });
  placedBefore.push(orderToken);
  void keep(DELIVERY_REVIEW, { isEnable: true, count: 0 });
  // The order stands, whether its details come or not: the confirmation tells which.
  await getOrderData(orderToken);
  clearCurrentCartData();
  navigate('Thanks');
}

async function tellGuestEmail() {
  const email = await deviceStore.get(VL_ONLINE_GUEST_EMAIL).catch(logError);
  return setEmailToGuestCart(email ?? '');
}
