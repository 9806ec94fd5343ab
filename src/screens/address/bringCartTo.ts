import { isCollected } from '#/core/cart';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';
import { saveAddressInfoToCart } from '#/services/cart';

/** Sends the address to the cart unless the order is collected. Returns whether that worked. */
export async function bringCartTo(shippingAddress: Address): Promise<boolean> {
  if (isCollected(store.getState().cart.cartData)) return true;
  return (await saveAddressInfoToCart({ shippingAddress })).success;
}
