import { checkoutFailedEvent, getOrderComments, placeOrderEvent } from '#/core/analytics';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { DELIVERY_REVIEW, PURCHASED_CART } from '#/core/constants/storageKeys';
import type { CartOutput, PaymentMethodRecord } from '#/core/records/cart';
import { errorToast, logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { readGuestEmail } from '#/screens/address/guestEmail';
import { onCheckout } from '#/screens/cart/toCheckout';
import { confirmUnheardOrder } from '#/screens/cart/unheardOrder';
import { placeOrder, setEmailToGuestCart, viewCart } from '#/services/cart';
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
  await PURCHASED_CART.set(cartData).catch(logError);
  if (!(await isAsShown(cartData))) return;

  const deviceTracking = await getOrderComments({
    selectedPaymentItem: method,
    isClickAndCollect,
    previousOrdersNumbers: placedBefore,
  });
  const { data: orderToken, success, error } = await placeOrder({ deviceTracking });
  if (!success) {
    // What failed may have been no more than the answer.
    await viewCart();
    if (confirmUnheardOrder()) return;
    checkoutFailedEvent({ cartData });
    errorToast(error.message, auth.language);
    if (!staysOnFailure) navigate(SCREEN_NAME_MY_CART);
    return;
  }

  placeOrderEvent({ cartData, paymentMode: method.code ?? undefined });
  placedBefore.push(orderToken);
  DELIVERY_REVIEW.set({ isEnable: true, count: 0 }).catch(logError);
  // The order stands, whether its details come or not: the confirmation waits for them.
  void getOrderData(orderToken);
  navigate('Thanks');
  clearCurrentCartData();
}

const totalHasChanged = {
  en: 'The total of your order has changed. Please check it before you place the order.',
  ar: 'تغيّر إجمالي طلبك. يرجى مراجعته قبل تأكيد الطلب.',
};

/** Prices move while a checkout stands open: nobody is to pay another amount than they saw. */
async function isAsShown({ grandTotal: shown }: Partial<CartOutput>): Promise<boolean> {
  const { authToken, language } = store.getState().auth;
  const { data: cart, success, error } = await (authToken ? viewCart() : tellGuestEmail());
  if (confirmUnheardOrder()) return false;
  if (!success) {
    errorToast(error.message, language);
    const hasSessionEnded = authToken && !store.getState().auth.authToken;
    if (hasSessionEnded) openSheet('signIn', { afterSignIn: onCheckout });
    return false;
  }
  if (cart.grandTotal === shown) return true;
  errorToast(totalHasChanged[language === 'ar' ? 'ar' : 'en']);
  return false;
}

const tellGuestEmail = async () => setEmailToGuestCart(await readGuestEmail());
