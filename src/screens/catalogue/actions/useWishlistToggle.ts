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
  /** The product as analytics is to hear of it. */
  analyticsProduct: LoggedProduct;
  /** The way that led to the product, asked for when it is saved. */
  trail?: () => NavigationTrail;
}

/**
 * A product's heart: full while the wishlist holds the product, and at once when it is pressed. A
 * guest signs in first.
 */
export function useWishlistToggle(product: ProductToSave): {
  isSaved: boolean;
  toggle: () => void;
} {
  const isStored = useAppSelector(({ wishlist }) => wishlist.wishlistSkuList.includes(product.sku));
  /** What was pressed last; it shows until the service has answered. */
  const [pressed, setPressed] = useState<{ isSaved: boolean }>();
  const isSaved = pressed?.isSaved ?? isStored;

  async function change(toSaved: boolean) {
    const press = { isSaved: toSaved };
    setPressed(press);
    await (toSaved ? save(product) : remove(product));
    setPressed((latest) => (latest === press ? undefined : latest));
  }

  function toggle() {
    if (store.getState().auth.authToken) void change(!isSaved);
    else openSheet('signIn', { afterSignIn: () => void change(true) });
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
