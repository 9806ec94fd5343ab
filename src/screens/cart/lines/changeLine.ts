import { logRemoveFromCart } from '#/core/analytics';
import { CART, GENERAL_CONFIGS } from '#/core/constants/componentKeys';
import type { CartItem } from '#/core/records/cart';
import {
  apiResponseLog,
  errorToast,
  showFeedbackToast,
  successToast,
  vibrateFeedbackOptions,
} from '#/core/report';
import { readTexts } from '#/core/settings';
import { store } from '#/core/store';
import { haptics } from '#/platform/haptics';
import { addToCartCustomer, getCartErrorMessage, removeItemFromCart } from '#/services/cart';
import { addProductToWishlist } from '#/services/wishlist';

/** Adds or removes one item. */
export async function changeQuantity({ sku, qty }: CartItem, step: 1 | -1) {
  const { trackData } = store.getState().analytic;
  const analytics = step > 0 ? { analytics: JSON.stringify(trackData) } : {};
  const { success, error } = await addToCartCustomer({
    items: [{ sku: sku ?? '', qty: (qty ?? 0) + step, ...analytics }],
  });
  if (success) haptics.trigger('soft', vibrateFeedbackOptions);
  else showFeedbackToast({ type: 'error', message: error.message });
}

const removalTexts = { removeCartLabel: 'Item removed from cart..' };

/** Removes a line, and shows the result in a toast. */
export async function removeItemFromCartHandler(line: CartItem) {
  const { success, error } = await removeItemFromCart({ itemId: line._id ?? '' });
  haptics.trigger('notificationError', vibrateFeedbackOptions);
  if (success) {
    logRemoveFromCart({ items: [line] });
    const { removeCartLabel } = readTexts(GENERAL_CONFIGS, CART, removalTexts);
    successToast(removeCartLabel, { visibilityTime: 1500 });
  } else {
    errorToast(getCartErrorMessage(error));
  }
}

const wishlistAnalytics = JSON.stringify({
  source: 'cart',
  source_type: 'wishlist',
  WishList: true,
});

/** The line also stays in the cart. */
export async function saveToWishlist(
  { sku }: CartItem,
  { addedToWishlist, generalError }: { addedToWishlist: string; generalError: string },
) {
  const { success, error } = await addProductToWishlist({
    sku: sku ?? '',
    analytics: wishlistAnalytics,
  });
  if (success) return successToast(addedToWishlist);
  apiResponseLog('SAVE_TO_WISHLIST_FROM_CART', {}, {}, error);
  errorToast(error.message || generalError);
}
