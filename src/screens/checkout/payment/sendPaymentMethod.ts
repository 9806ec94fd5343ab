import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import type { Address } from '#/core/records/address';
import type { CartOutput } from '#/core/records/cart';
import { saveAddressInfoToCart, setPaymentMethodToCart, viewCart } from '#/services/cart';
import { getCountryGatewaySettings } from '#/services/payments/gateway';

/** The last address that was sent, and the cart’s destination in the responses. Its format may depend on the request. */
let saved: { address?: string; destinations: string[] } = { destinations: [] };

const getDestination = ({ _id, deliveryMethod, shippingAddress }: Partial<CartOutput>) => {
  const { address1, address2, flatNo, telephone } = shippingAddress ?? {};
  return [_id, deliveryMethod?.code, address1, address2, flatNo, telephone].join('\n');
};

/** False if the address was changed since it was sent, here or in another tab. */
export const hasAddress = (cart: Partial<CartOutput>, address: Address) =>
  saved.address === JSON.stringify(address) && saved.destinations.includes(getDestination(cart));

/** Call this with a cart that has the last address that was sent. */
export const saveDestination = (cart: Partial<CartOutput>) =>
  void saved.destinations.push(getDestination(cart));

/** Sends the delivery method with the shipping address or pickup store. */
async function sendDeliveryAddress(isPickup: boolean, shippingAddress: Address) {
  const result = await saveAddressInfoToCart({
    shippingAddress,
    deliveryMethodCode: isPickup ? CLICK_AND_COLLECT : HOME_DELIVERY,
    clickAndCollectStoreCode: isPickup ? shippingAddress._id : undefined,
  });
  if (result.success)
    saved = {
      address: JSON.stringify(shippingAddress),
      destinations: [getDestination(result.data)],
    };
  return result;
}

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
  if (!methodResult.success) return methodResult.error.message;
  // The response may have the cart from before the change.
  const isCurrent = methodResult.data.paymentMethod?.code === paymentMethodCode;
  const cart = isCurrent ? methodResult.data : (await viewCart()).data;
  if (address && cart) saveDestination(cart);
  return undefined;
}
