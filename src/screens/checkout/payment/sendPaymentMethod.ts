import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import type { Address } from '#/core/records/address';
import { saveAddressInfoToCart, setPaymentMethodToCart } from '#/services/cart';
import { getCountryGatewaySettings } from '#/services/payments/gateway';

/** Tells the cart where it goes: to an address, or to the store where it is collected. */
export const sendDeliveryAddress = (isPickup: boolean, shippingAddress: Address) =>
  saveAddressInfoToCart({
    shippingAddress,
    deliveryMethodCode: isPickup ? CLICK_AND_COLLECT : HOME_DELIVERY,
    clickAndCollectStoreCode: isPickup ? shippingAddress._id : undefined,
  });

/**
 * Tells the cart how it is to be paid, and before that where it goes. Gives what went wrong, which is
 * empty where nobody put it into words; nothing when all is well.
 */
export async function sendPaymentMethod(
  paymentMethodCode: string,
  isPickup: boolean,
  address?: Address,
): Promise<string | undefined> {
  const sent = address && (await sendDeliveryAddress(isPickup, address));
  if (sent?.error) return sent.error.message;
  const { installmentsAvailable } = getCountryGatewaySettings();
  const chosen = await setPaymentMethodToCart({ paymentMethodCode, installmentsAvailable });
  return chosen.success ? undefined : chosen.error.message;
}
