import { onCheckOutLogEvent } from '#/core/analytics';
import { HOME_DELIVERY } from '#/core/constants/delivery';
import { GUEST_USER_SHIPPING_ADDRESS } from '#/core/constants/storageKeys';
import type { GuestShippingAddress } from '#/core/records/customer';
import { logError } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { setCurrentDeliveryType } from '#/core/store/checkout';
import { deviceStore } from '#/platform/deviceStore';

/** Goes on to checkout, or first to what is missing for it: an account, an address. */
export async function onCheckout() {
  const { auth, cart } = store.getState();
  onCheckOutLogEvent({ cartData: cart.cartData });
  if (auth.authToken) proceedAsCustomer();
  else proceedAsGuest(await guestAddress());
}

function proceedAsCustomer() {
  const { auth } = store.getState();
  if (auth.userProfile?.address?.length) navigateToCheckout();
  else navigate('AddressInput');
}

function proceedAsGuest(address: GuestShippingAddress) {
  if (isComplete(address)) return navigateToCheckout(address);
  if (address.latitude && address.longitude) {
    return navigate('AddressInput', { isEditAddress: true, item: address });
  }
  openSheet('signIn', { isFromProceedToCheckout: true, afterSignIn: () => void onCheckout() });
}

function navigateToCheckout(guestAddress: GuestShippingAddress = {}) {
  chooseDelivery(HOME_DELIVERY);
  navigate('Checkout', { guestAddress });
}

export const chooseDelivery = (code: string) =>
  void store.dispatch(setCurrentDeliveryType(deliveryMethod(code) ?? null));

const deliveryMethod = (code: string) =>
  store.getState().cart.cartData.availableDeliveryMethods?.find((method) => method.code === code);

const addressFields = [
  'city',
  'telephone',
  'country',
  'firstName',
  'lastName',
  'flatNo',
  'latitude',
  'longitude',
  'address1',
  'address2',
  'countryCode',
  'addressType',
  'mapData',
  'plusCode',
  'region',
] as const;

const isComplete = (address: GuestShippingAddress) =>
  addressFields.every((field) => address[field]);

/** The device knows what was typed last; the store may hold an older state of it. */
async function guestAddress(): Promise<GuestShippingAddress> {
  const held = store.getState().general.currentGuestAddress;
  const typed = await deviceStore.get(GUEST_USER_SHIPPING_ADDRESS);
  try {
    return typed ? JSON.parse(typed) : held;
  } catch (error) {
    logError(error);
    return held;
  }
}
