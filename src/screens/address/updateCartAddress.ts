import { isPickupCart } from '#/core/cart';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';
import { saveAddressInfoToCart, viewCart } from '#/services/cart';

/**
 * Updates the cart’s shipping address, except for click & collect, which may have been selected on
 * another device. Returns whether it succeeded, also if there’s no cart to update.
 */
export async function updateCartAddress(shippingAddress: Address): Promise<boolean> {
  const { data: cart } = await viewCart();
  if (isPickupCart(cart ?? store.getState().cart.cartData)) return true;
  const { success } = await saveAddressInfoToCart({ shippingAddress });
  return success || !store.getState().cart.cartData.items?.length;
}
