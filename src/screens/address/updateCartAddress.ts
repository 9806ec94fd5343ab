import { isPickupCart } from '#/core/cart';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';
import { saveAddressInfoToCart } from '#/services/cart';

/**
 * Updates the cart’s shipping address, except for click & collect. Returns whether it succeeded, also if
 * there’s no cart to update.
 */
export async function updateCartAddress(shippingAddress: Address): Promise<boolean> {
  const { cartData } = store.getState().cart;
  if (!cartData._id || isPickupCart(cartData)) return true;
  return (await saveAddressInfoToCart({ shippingAddress })).success;
}
