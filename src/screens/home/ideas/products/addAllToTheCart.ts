import { REEL } from '#/core/constants/componentKeys';
import { SCREEN_NAME_IDEAS } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import { successToast } from '#/core/report';
import { readTexts } from '#/core/settings';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';

const defaults = {
  successMessage: 'Products added successfully',
  partialMessage: '{added} of {total} products added',
  errorMessage: 'Something went wrong',
};

/** Adds a post’s products. The message has a count, because not all product names are loaded. */
export async function addAllToTheCart(skus: string[]) {
  const texts = readTexts(SCREEN_NAME_IDEAS, REEL, defaults);
  const items = skus.map((sku) => ({ sku, qty: 1 }));
  const { failed } = await addAllToCart(items, {
    quantityMode: 'minimum',
    getErrorMessage: ({ added }) =>
      added.length > 0
        ? replaceVariables(texts.partialMessage, { added: added.length, total: skus.length })
        : texts.errorMessage,
  });
  if (failed.length === 0) successToast(texts.successMessage);
}
