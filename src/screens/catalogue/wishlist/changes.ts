import { addToCartLogEvent, reportClick } from '#/core/analytics';
import { replaceVariables } from '#/core/format';
import type { WishlistProduct } from '#/core/records/customer';
import { apiResponseLog, errorToast, showFeedbackToast } from '#/core/report';
import { store } from '#/core/store';
import { getCartErrorMessage } from '#/services/cart';
import type { ActionError } from '#/services/clients/result';
import {
  moveToCart,
  removeAllProductsFromWishlist,
  removeSingleProductFromWishlist,
} from '#/services/wishlist';

import { readWishlistTexts } from './texts';

export async function removeProductFromWishlist({ _id }: WishlistProduct) {
  const { success } = await removeSingleProductFromWishlist(_id);
  if (!success) errorToast();
}

export async function removeAllProducts(products: WishlistProduct[]) {
  const { success } = await removeAllProductsFromWishlist(products);
  if (!success) errorToast();
}

export async function moveProductToCart(product: WishlistProduct) {
  const { error } = await moveToCart([product]);
  if (error) {
    apiResponseLog('saveCartItemCustomer(from wishlist)', { sku: product._id }, null, error);
    showError(error);
    return;
  }
  showFeedbackToast({ type: 'success', message: readWishlistTexts().productMoved });
  addToCartLogEvent({
    dataDefinition: 'korva',
    productData: { ...product, listName: 'wishlist' } as WishlistProduct,
    cartData: store.getState().cart.cartData,
  });
}

/** Products that can’t be added to the cart stay in the wishlist. */
export async function moveAllProductsToCart(products: WishlistProduct[]) {
  const { moved, error } = await moveToCart(products);
  if (moved.length === 0) showError(error);
  else
    showFeedbackToast({
      type: 'success',
      message: getMovedText(moved.length, products.length),
    });
  reportClick('move_all_wishlist_to_cart');
}

const someMoved: Record<string, string> = {
  en: '{moved} of {all} products moved to your cart',
  ar: 'أُضيف {moved} من أصل {all} من المنتجات إلى السلة',
};

function getMovedText(moved: number, all: number) {
  if (moved === all) return readWishlistTexts().productsMoved;
  const { language } = store.getState().auth;
  return replaceVariables(someMoved[language] ?? '', { moved, all });
}

const showError = (error: ActionError | null) =>
  showFeedbackToast({ type: 'error', message: getCartErrorMessage(error) });
