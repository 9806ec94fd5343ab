import { getDefaultAddress, missingIn } from '#/core/address';
import { onCheckOutLogEvent } from '#/core/analytics';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import type { Address } from '#/core/records/address';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { chooseDelivery, setDeliveryMathod } from '#/services/cart';
import { knownCustomer } from '#/services/customer';

/** Goes on to checkout, or first to what is missing for it: an account, an address. */
export async function onCheckout() {
  const { auth, cart, general } = store.getState();
  onCheckOutLogEvent({ cartData: cart.cartData });
  if (auth.authToken) await proceedAsCustomer();
  else proceedAsGuest(general.currentGuestAddress);
}

async function proceedAsCustomer() {
  const customer = store.getState().auth.userProfile ?? (await knownCustomer());
  if (!store.getState().auth.authToken) openSheet('signIn', { afterSignIn: onCheckout });
  else if (!customer) errorToast();
  else if (getDefaultAddress(customer)) navigateToCheckout();
  else if (offersPickup()) navigate('ClickAndCollect');
  else navigate('AddressInput');
}

function proceedAsGuest(address: Address) {
  const missing = missingIn(address);
  if (!missing) navigateToCheckout();
  else if (missing === 'receiver') navigate('AddressInput', { isEditAddress: true, item: address });
  else openSheet('signIn', { isFromProceedToCheckout: true, afterSignIn: onCheckout });
}

const offersPickup = () =>
  store
    .getState()
    .cart.cartData.availableDeliveryMethods?.some(({ code }) => code === CLICK_AND_COLLECT);

function navigateToCheckout() {
  const { deliveryMethod } = store.getState().cart.cartData;
  // A pickup that was chosen before and left: times and ways to pay are those of a store until then.
  if (deliveryMethod?.code === CLICK_AND_COLLECT) void setDeliveryMathod(HOME_DELIVERY);
  chooseDelivery(HOME_DELIVERY);
  navigate('Checkout');
}
