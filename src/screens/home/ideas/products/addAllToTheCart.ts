import { getQuantityInCart } from '#/core/cart';
import { REEL } from '#/core/constants/componentKeys';
import { SCREEN_NAME_IDEAS } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import { successToast } from '#/core/report';
import { readTexts } from '#/core/settings';
import { store } from '#/core/store';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';

const defaults = {
  successMessage: 'Products added successfully',
  partialMessage: '{added} of {total} products added',
  errorMessage: 'Something went wrong',
};

/** Adds the products of a post. Some have no name here, so the shopper hears how many were taken. */
export async function addAllToTheCart(skus: string[]) {
  const texts = readTexts(SCREEN_NAME_IDEAS, REEL, defaults);
  const { cartData } = store.getState().cart;
  // What is there already stays as the shopper wanted it.
  const wishes = skus.map((sku) => ({ sku, qty: getQuantityInCart(cartData, sku) || 1 }));
  const { failed } = await addAllToCart(wishes, {
    skipRequiredOptions: true,
    getErrorMessage: ({ added }) =>
      added.length > 0
        ? replaceVariables(texts.partialMessage, { added: added.length, total: skus.length })
        : texts.errorMessage,
  });
  if (failed.length === 0) successToast(texts.successMessage);
}
