import { countInCart } from '#/core/cart';
import { REEL } from '#/core/constants/components';
import { SCREEN_NAME_IDEAS } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import { errorToast, successToast } from '#/core/report';
import { readTexts } from '#/core/settings';
import { store } from '#/core/store';
import { addToCartCustomer, viewCart } from '#/services/cart';

const defaults = {
  successMessage: 'Products added successfully',
  partialMessage: '{added} of {total} products added',
  errorMessage: 'Something went wrong',
};

/** Adds one after the other, and tells honestly how many the cart took. */
export async function addAllToTheCart(skus: string[]) {
  const analytics = JSON.stringify(store.getState().analytic.trackData);
  let added = 0;
  for (const sku of skus) {
    // What is there already stays as the shopper wanted it.
    const qty = countInCart(store.getState().cart.cartData, sku) || 1;
    const item = { sku, qty, analytics };
    const { success } = await addToCartCustomer({ items: [item] }, { storeCart: false });
    if (success) added += 1;
  }
  void viewCart();

  const texts = readTexts(SCREEN_NAME_IDEAS, REEL, defaults);
  if (added === skus.length) successToast(texts.successMessage);
  else if (added === 0) errorToast(texts.errorMessage);
  else errorToast(replaceVariables(texts.partialMessage, { added, total: skus.length }));
}
