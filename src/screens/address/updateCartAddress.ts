import { isPickupCart } from '#/core/cart';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';
import { saveAddressInfoToCart, viewCart } from '#/services/cart';

/**
 * Sends the address to the cart unless the order is collected, which another device may have chosen.
 * Returns whether that worked.
 */
export async function updateCartAddress(shippingAddress: Address): Promise<boolean> {
  const { data: cart } = await viewCart();
  if (isPickupCart(cart ?? store.getState().cart.cartData)) return true;
  return (await saveAddressInfoToCart({ shippingAddress })).success;
}
