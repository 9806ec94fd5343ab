import { push, rememberScreen } from '#/core/routes';
import { getProductsBySku } from '#/services/listing';

import { needsChoice } from '../kinds';
import { productsIn } from '../list/rows';

/**
 * Opens the page of a product that has to be chosen there first, and tells whether it is one: for
 * those who know no more of it than its SKU.
 */
export async function chooseFirst(sku: string): Promise<boolean> {
  const isStillHere = rememberScreen();
  const hasChoice = (await skusToChoose([sku])).length > 0;
  if (hasChoice && isStillHere()) push('PDP', { productId: sku });
  return hasChoice;
}

/** Those among the SKUs whose products are not sold without a choice. */
export async function skusToChoose(skus: string[]): Promise<string[]> {
  if (skus.length === 0) return [];
  const { data } = await getProductsBySku(skus, skus.length);
  return productsIn(data?.blocks)
    .filter(needsChoice)
    .flatMap(({ id }) => id ?? []);
}
