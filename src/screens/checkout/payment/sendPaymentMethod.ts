import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import type { Address } from '#/core/records/address';
import { saveAddressInfoToCart, setPaymentMethodToCart } from '#/services/cart';
import { getCountryGatewaySettings } from '#/services/payments/gateway';

/** Sends the delivery method with the shipping address or pickup store. */
export const sendDeliveryAddress = (isPickup: boolean, shippingAddress: Address) =>
  saveAddressInfoToCart({
    shippingAddress,
    deliveryMethodCode: isPickup ? CLICK_AND_COLLECT : HOME_DELIVERY,
    clickAndCollectStoreCode: isPickup ? shippingAddress._id : undefined,
  });

/**
 * Sends the address and the payment method to the cart. Returns undefined on success, or else the
 * error message, which may be empty.
 */
export async function sendPaymentMethod(
  paymentMethodCode: string,
  isPickup: boolean,
  address?: Address,
): Promise<string | undefined> {
  const addressResult = address && (await sendDeliveryAddress(isPickup, address));
  if (addressResult?.error) return addressResult.error.message;
  const { installmentsAvailable } = getCountryGatewaySettings();
  const methodResult = await setPaymentMethodToCart({ paymentMethodCode, installmentsAvailable });
  return methodResult.success ? undefined : methodResult.error.message;
}
