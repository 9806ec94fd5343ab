import { useState } from 'react';

import { logAddToWishlist, type LoggedProduct, logRemoveFromWishlist } from '#/core/analytics';
import { apiResponseLog, vibrateFeedbackOptions } from '#/core/report';
import { openSheet } from '#/core/sheets';
import { store, useAppSelector } from '#/core/store';
import type { NavigationTrail } from '#/core/store/analytic';
import { haptics } from '#/platform/haptics';
import { addProductToWishlist, removeSingleProductFromWishlist } from '#/services/wishlist';

interface ProductToSave {
  sku: string;
  analyticsProduct: LoggedProduct;
  /** Evaluated when the product is saved. */
  trail?: () => NavigationTrail;
}

/**
 * Adds a product to the wishlist and removes it, with an optimistic update. Guests sign in first.
 */
export function useWishlistToggle(product: ProductToSave): {
  isSaved: boolean;
  toggle: () => void;
} {
  const isInWishlist = useAppSelector(({ wishlist }) =>
    wishlist.wishlistSkuList.includes(product.sku),
  );
  /** The optimistic state until the request completes. */
  const [optimisticState, setOptimisticState] = useState<{ isSaved: boolean }>();
  const isSaved = optimisticState?.isSaved ?? isInWishlist;

  async function setSaved(shouldSave: boolean) {
    const update = { isSaved: shouldSave };
    setOptimisticState(update);
    await (shouldSave ? save(product) : remove(product));
    setOptimisticState((latest) => (latest === update ? undefined : latest));
  }

  function toggle() {
    if (store.getState().auth.authToken) void setSaved(!isSaved);
    else openSheet('signIn', { afterSignIn: () => void setSaved(true) });
  }

  return { isSaved, toggle };
}

async function save({ sku, trail, analyticsProduct }: ProductToSave) {
  const analytics = trail && JSON.stringify(trail());
  const { success, error } = await addProductToWishlist({ sku, analytics });
  if (success) {
    haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
    logAddToWishlist(analyticsProduct);
  } else {
    haptics.trigger('notificationError', vibrateFeedbackOptions);
    apiResponseLog('ADD_TO_WISHLIST', { sku }, null, error);
  }
}

async function remove({ sku, analyticsProduct }: ProductToSave) {
  const { success } = await removeSingleProductFromWishlist(sku);
  if (success) logRemoveFromWishlist(analyticsProduct);
}
