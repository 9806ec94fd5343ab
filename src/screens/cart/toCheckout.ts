import { onCheckOutLogEvent } from '#/core/analytics';
import { HOME_DELIVERY } from '#/core/constants/delivery';
import type { GuestShippingAddress } from '#/core/records/customer';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { chooseDelivery } from '#/services/cart';

/** Goes on to checkout, or first to what is missing for it: an account, an address. */
export function onCheckout() {
  const { auth, cart, general } = store.getState();
  onCheckOutLogEvent({ cartData: cart.cartData });
  if (auth.authToken) proceedAsCustomer();
  else proceedAsGuest(general.currentGuestAddress);
}

function proceedAsCustomer() {
  const { auth } = store.getState();
  if (auth.userProfile?.address?.length) navigateToCheckout();
  else navigate('AddressInput');
}

function proceedAsGuest(address: GuestShippingAddress) {
  if (isComplete(address)) return navigateToCheckout();
  if (address.latitude && address.longitude) {
    return navigate('AddressInput', { isEditAddress: true, item: address });
  }
  openSheet('signIn', { isFromProceedToCheckout: true, afterSignIn: onCheckout });
}

function navigateToCheckout() {
  chooseDelivery(HOME_DELIVERY);
  navigate('Checkout');
}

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
