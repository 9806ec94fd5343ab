import { isPickupCart } from '#/core/cart';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';
import { saveAddressInfoToCart, viewCart } from '#/services/cart';

/**
 * Updates the cart’s shipping address, except for click & collect, which may have been selected on
 * another device. Returns whether it succeeded.
 */
export async function updateCartAddress(shippingAddress: Address): Promise<boolean> {
  const { data: cart } = await viewCart();
  if (isPickupCart(cart ?? store.getState().cart.cartData)) return true;
  return (await saveAddressInfoToCart({ shippingAddress })).success;
}
