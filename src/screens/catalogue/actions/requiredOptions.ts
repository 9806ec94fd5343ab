import { showToast } from '#/core/report';
import { push, createScreenCheck } from '#/core/routes';
import { store } from '#/core/store';
import { getProductsBySku } from '#/services/listing';

import { requiresOptions } from '../productTypes';
import { getBlockProducts } from '../list/rows';

/**
 * Opens the page of a product that has to be chosen there first, and tells whether it is one: for
 * those who know no more of it than its SKU.
 */
export async function openIfOptionsRequired(sku: string): Promise<boolean> {
  const isStillHere = createScreenCheck();
  const hasChoice = (await findSkusWithRequiredOptions([sku])).length > 0;
  if (hasChoice && isStillHere()) {
    push('PDP', { productId: sku });
    const message = chooseHere[store.getState().auth.language];
    showToast({ type: 'info', message, visibilityTime: 4000 });
  }
  return hasChoice;
}

const chooseHere = {
  en: 'Choose your options, then add to cart',
  ar: 'حدد خياراتك ثم أضف المنتج إلى السلة',
};

/** Those among the SKUs whose products are not sold without a choice. */
export async function findSkusWithRequiredOptions(skus: string[]): Promise<string[]> {
  if (skus.length === 0) return [];
  const { data } = await getProductsBySku(skus, skus.length);
  return getBlockProducts(data?.blocks)
    .filter(requiresOptions)
    .flatMap(({ id }) => id ?? []);
}
