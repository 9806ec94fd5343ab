import { useQuery } from '#/core/useQuery';
import type { IdeaPost } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { getBlockProducts } from '#/screens/catalogue/list/rows';
import { getProductsBySku } from '#/services/listing';

import { getPostSkus } from '../posts';

/** A post's products that are still available. */
export function useReelProducts(item: IdeaPost): ProductListItem[] {
  const skus = getPostSkus(item);
  const ask = () => (skus.length > 0 ? getProductsBySku(skus) : undefined);
  return getBlockProducts(useQuery(ask, skus.join(), { isPublic: true }).data?.blocks);
}
