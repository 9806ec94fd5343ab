import { getDefaultAddress, getMissingAddressPart } from '#/core/address';
import { onCheckOutLogEvent } from '#/core/analytics';
import { isPickupCart } from '#/core/cart';
import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import { CLICK_AND_COLLECT_RECEIVER_INFO_GAVE } from '#/core/constants/storageKeys';
import type { Address } from '#/core/records/address';
import type { CartOutput } from '#/core/records/cart';
import { logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { getCustomerProfile } from '#/services/customer';

/** Opens the checkout, or the screen that collects what’s missing for it, such as an address. */
export async function onCheckout() {
  const { auth, cart } = store.getState();
  onCheckOutLogEvent({ cartData: cart.cartData });
  if (isPickupCart(cart.cartData)) return proceedToPickup();
  // The profile may have failed to load.
  if (auth.authToken && !auth.userProfile) await getCustomerProfile();
  return proceedToDelivery();
}

/** The receiver’s details are only stored on the device where the store was chosen. */
async function proceedToPickup() {
  const receiver = await CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.get().catch(logError);
  navigate(receiver ? 'Checkout' : 'ClickAndCollect');
}

function proceedToDelivery() {
  const { auth, cart, general } = store.getState();
  if (!auth.authToken) proceedAsGuest(general.currentGuestAddress);
  else if (getDefaultAddress(auth.userProfile)) navigate('Checkout');
  else if (offersPickup(cart.cartData)) navigate('ClickAndCollect');
  else navigate('AddressInput');
}

function proceedAsGuest(address: Address) {
  const missing = getMissingAddressPart(address);
  if (!missing) navigate('Checkout');
  else if (missing === 'receiver') navigate('AddressInput', { isEditAddress: true, item: address });
  else openSheet('signIn', { isFromProceedToCheckout: true, afterSignIn: onCheckout });
}

const offersPickup = ({ availableDeliveryMethods }: Partial<CartOutput>) =>
  availableDeliveryMethods?.some(({ code }) => code === CLICK_AND_COLLECT);
