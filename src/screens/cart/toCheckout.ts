import { getDefaultAddress, getMissingAddressPart } from '#/core/address';
import { onCheckOutLogEvent } from '#/core/analytics';
import { isPickupCart } from '#/core/cart';
import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { CLICK_AND_COLLECT_RECEIVER_INFO_GAVE } from '#/core/constants/storageKeys';
import type { Address } from '#/core/records/address';
import { errorToast, logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { getSignedInCustomer } from '#/services/customer';

import { hasInsufficientStock } from './lines/stock';

/** Opens the checkout, or the screen that collects what’s missing for it, such as an address. */
export async function onCheckout() {
  const { auth, cart, general } = store.getState();
  // Merging carts after sign-in may exceed the stock. The affected lines show it.
  if (hasInsufficientStock(cart.cartData)) return navigate(SCREEN_NAME_MY_CART);
  onCheckOutLogEvent({ cartData: cart.cartData });
  if (isPickupCart(cart.cartData)) await proceedToPickup();
  else if (auth.authToken) await proceedAsCustomer();
  else proceedAsGuest(general.currentGuestAddress);
}

/** The receiver’s details are only stored on the device where the store was chosen. */
async function proceedToPickup() {
  const receiver = await CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.get().catch(logError);
  navigate(receiver ? 'Checkout' : 'ClickAndCollect');
}

async function proceedAsCustomer() {
  const customer = store.getState().auth.userProfile ?? (await getSignedInCustomer());
  if (!store.getState().auth.authToken) openSheet('signIn', { afterSignIn: onCheckout });
  else if (!customer) errorToast();
  else if (getDefaultAddress(customer)) navigate('Checkout');
  else if (offersPickup()) navigate('ClickAndCollect');
  else navigate('AddressInput');
}

function proceedAsGuest(address: Address) {
  const missing = getMissingAddressPart(address);
  if (!missing) navigate('Checkout');
  else if (missing === 'receiver') navigate('AddressInput', { isEditAddress: true, item: address });
  else openSheet('signIn', { isFromProceedToCheckout: true, afterSignIn: onCheckout });
}

const offersPickup = () =>
  store
    .getState()
    .cart.cartData.availableDeliveryMethods?.some(({ code }) => code === CLICK_AND_COLLECT);
