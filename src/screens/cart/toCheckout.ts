import { getDefaultAddress, missingIn } from '#/core/address';
import { onCheckOutLogEvent } from '#/core/analytics';
import { HOME_DELIVERY } from '#/core/constants/delivery';
import type { Address } from '#/core/records/address';
import { errorToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { chooseDelivery } from '#/services/cart';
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
  else navigate('AddressInput');
}

function proceedAsGuest(address: Address) {
  const missing = missingIn(address);
  if (!missing) navigateToCheckout();
  else if (missing === 'receiver') navigate('AddressInput', { isEditAddress: true, item: address });
  else openSheet('signIn', { isFromProceedToCheckout: true, afterSignIn: onCheckout });
}

function navigateToCheckout() {
  chooseDelivery(HOME_DELIVERY);
  navigate('Checkout');
}
