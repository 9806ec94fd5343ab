import type { WishlistProduct } from '#/core/records/customer';

import { addToCartCustomer } from '../cart';
import type { ActionError } from '../clients/result';
import { removeSingleProductFromWishlist } from './products';

/**
 * Adds saved products to the cart, unless they’re in it already, then removes them from the wishlist.
 * Products that can’t be added stay there, with the reason for the first one in `error`.
 */
export async function moveToCart(products: WishlistProduct[]) {
  const moved: WishlistProduct[] = [];
  const removals: Promise<unknown>[] = [];
  let error: ActionError | null = null;

  for (const product of products) {
    const analytics = product.analytics ? JSON.stringify(product.analytics) : undefined;
    const items = [{ sku: product._id, qty: 1, analytics }];
    const added = await addToCartCustomer({ items }, { quantityMode: 'minimum' });
    if (added.success) {
      moved.push(product);
      removals.push(removeSingleProductFromWishlist(product._id));
    } else {
      error ??= added.error;
    }
  }
  await Promise.all(removals);
  return { moved, error };
}
