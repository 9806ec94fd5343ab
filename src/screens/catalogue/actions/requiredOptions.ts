import { showToast } from '#/core/report';
import { push, createScreenCheck } from '#/core/routes';
import { store } from '#/core/store';
import { getProductsBySku } from '#/services/listing';

import { requiresOptions } from '../productTypes';
import { getBlockProducts } from '../list/rows';

/**
 * Opens the product page if options must be chosen there before adding to the cart, and returns
 * whether that’s the case. For callers that only have the SKU.
 */
export async function openIfOptionsRequired(sku: string): Promise<boolean> {
  const isStillOnScreen = createScreenCheck();
  const hasOptions = (await findSkusWithRequiredOptions([sku])).length > 0;
  if (hasOptions && isStillOnScreen()) {
    push('PDP', { productId: sku });
    const message = chooseOptionsText[store.getState().auth.language];
    showToast({ type: 'info', message, visibilityTime: 4000 });
  }
  return hasOptions;
}

const chooseOptionsText = {
  en: 'Choose your options, then add to cart',
  ar: 'حدد خياراتك ثم أضف المنتج إلى السلة',
};

export async function findSkusWithRequiredOptions(skus: string[]): Promise<string[]> {
  if (skus.length === 0) return [];
  const { data } = await getProductsBySku(skus, skus.length);
  return getBlockProducts(data?.blocks)
    .filter(requiresOptions)
    .flatMap(({ id }) => id ?? []);
}
