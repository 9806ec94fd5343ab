import { isCollected } from '#/core/cart';
import type { Address } from '#/core/records/address';
import { store } from '#/core/store';
import { saveAddressInfoToCart } from '#/services/cart';

/** The cart follows the shopper's address, unless it is collected from a store. Gives whether it went well. */
export async function bringCartTo(shippingAddress: Address): Promise<boolean> {
  if (isCollected(store.getState().cart.cartData)) return true;
  return (await saveAddressInfoToCart({ shippingAddress })).success;
}
