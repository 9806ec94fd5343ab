import { logAddToWishlist, reportClick } from '#/core/analytics';
import { SCANNED_FOR_WISHLIST } from '#/core/constants/storageKeys';
import { errorToast, logError, successToast, vibrateFeedbackOptions } from '#/core/report';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { haptics } from '#/platform/haptics';
import { addProductToWishlist } from '#/services/wishlist';

import { readWishlistTexts } from './texts';

/** Opens the scanner to add products to the wishlist. Guests sign in first. */
export function scanForWishlist() {
  if (!store.getState().auth.authToken) {
    openSheet('signIn', { afterSignIn: openScanner });
    return;
  }
  openScanner();
  reportClick('scan_barcode', { screen_name: 'wishlist', logined: 'true' });
}

const openScanner = () =>
  openSheet('scan', { storageKey: SCANNED_FOR_WISHLIST, onScan: saveScannedProduct });

async function saveScannedProduct(sku: string): Promise<boolean> {
  const { success, error } = await addProductToWishlist({ sku });
  if (!success) {
    haptics.trigger('notificationError', vibrateFeedbackOptions);
    logError('ADD_TO_WISHLIST_ON_CAMERA_SCAN', error);
    errorToast(error.message);
    return false;
  }
  haptics.trigger('soft', vibrateFeedbackOptions);
  successToast(readWishlistTexts().wishlistAddedSuccess);
  const saved = store.getState().wishlist.wishlistProductList.find(({ _id }) => _id === sku);
  if (saved) logAddToWishlist({ dataDefinition: 'korva', productData: saved });
  return true;
}
