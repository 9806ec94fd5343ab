import { useAnswer } from '#/core/useAnswer';
import type { IdeaPost } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { productsIn } from '#/screens/catalogue/list/rows';
import { getProductsBySku } from '#/services/listing';

import { skusOf } from '../posts';

/** The products that a post shows, as far as the shop has them. */
export function useReelProducts(item: IdeaPost): ProductListItem[] {
  const skus = skusOf(item);
  const ask = () => (skus.length > 0 ? getProductsBySku(skus) : undefined);
  return productsIn(useAnswer(ask, skus.join(), { isPublic: true }).data?.blocks);
}
