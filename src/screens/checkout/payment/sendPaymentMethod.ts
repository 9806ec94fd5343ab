import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import type { Address } from '#/core/records/address';
import { saveAddressInfoToCart, setPaymentMethodToCart } from '#/services/cart';
import { getCountryGatewaySettings } from '#/services/payments/gateway';

/** Sends the shipping address or pickup store to the cart, then the payment method. */
export async function sendPaymentMethod(
  paymentMethodCode: string,
  isPickup: boolean,
  shippingAddress: Address,
) {
  const result = await saveAddressInfoToCart({
    shippingAddress,
    deliveryMethodCode: isPickup ? CLICK_AND_COLLECT : HOME_DELIVERY,
    clickAndCollectStoreCode: isPickup ? shippingAddress._id : undefined,
  });
  if (!result.success) return result;
  const { installmentsAvailable } = getCountryGatewaySettings();
  return setPaymentMethodToCart({ paymentMethodCode, installmentsAvailable });
}
