import { Analytics_Events, eventTokens, logPaymentInfo } from '#/core/analytics';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import {
  EVENT_NAME_CHECKOUT_OPTION_SELECTED,
  EVENT_NAME_CUSTOM_CLICK,
} from '#/core/constants/events';
import { PAYMENT_TYPE_APPLEPAY, PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';
import { saveAddressInfoToCart, setPaymentMethodToCart } from '#/services/cart';
import { countryGateway } from '#/services/payments/gateway';

/** Tells the cart where it goes: to an address, or to the store where it is collected. */
export const sendDestination = (isPickup: boolean, shippingAddress: Address) =>
  saveAddressInfoToCart({
    shippingAddress,
    deliveryMethodCode: isPickup ? CLICK_AND_COLLECT : HOME_DELIVERY,
    clickAndCollectStoreCode: isPickup ? shippingAddress._id : undefined,
  });

/**
 * Tells the cart how it is to be paid, and before that where it goes. Gives what went wrong, which is
 * empty where nobody put it into words; nothing when all is well.
 */
export async function sendChoice(
  paymentMethodCode: string,
  isPickup: boolean,
  address?: Address,
): Promise<string | undefined> {
  const sent = address && (await sendDestination(isPickup, address));
  if (sent?.error) return sent.error.message;
  const { installmentsAvailable } = countryGateway();
  const chosen = await setPaymentMethodToCart({ paymentMethodCode, installmentsAvailable });
  return chosen.success ? undefined : chosen.error.message;
}

/** These are charged by the app itself. */
const appCharges = [PAYMENT_TYPE_PAYFORT, PAYMENT_TYPE_APPLEPAY];

/** Tells analytics that the button was pressed which places the order. */
export function reportPress(method: string) {
  const { auth, cart } = store.getState();
  const { country, language } = auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { method, country, language },
    EventToken: eventTokens.click,
  });
  if (appCharges.includes(method)) {
    logPaymentInfo({ cartData: cart.cartData, paymentType: method });
  }
}

/** Tells analytics what was chosen, and its place in the list. */
export function reportChoice(method: string, index: number) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CHECKOUT_OPTION_SELECTED,
    params: { index, method, country, language },
  });
}
