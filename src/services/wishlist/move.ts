import type { WishlistProduct } from '#/core/records/customer';

import { addToCartCustomer } from '../cart';
import type { ActionError } from '../clients/result';
import { removeAllProductsFromWishlist } from './products';

/**
 * Moves saved products to the cart, unless they’re in it already. Products that can’t be added stay
 * in the wishlist, with the reason for the first one in `error`.
 */
export async function moveToCart(products: WishlistProduct[]) {
  const moved: WishlistProduct[] = [];
  let error: ActionError | null = null;

  for (const product of products) {
    const analytics = product.analytics ? JSON.stringify(product.analytics) : undefined;
    const items = [{ sku: product._id, qty: 1, analytics }];
    const added = await addToCartCustomer({ items }, { quantityMode: 'minimum' });
    if (added.success) moved.push(product);
    else error ??= added.error;
  }
  if (moved.length > 0) await removeAllProductsFromWishlist(moved);
  return { moved, error };
}
