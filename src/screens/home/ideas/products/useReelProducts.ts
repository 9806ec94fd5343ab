import { skipToken, useQuery } from '@tanstack/react-query';

import { useQueryKeys } from '#/core/queryKeys';
import type { IdeaPost } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { getBlockProducts } from '#/screens/catalogue/list/rows';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getProductsBySku } from '#/services/listing';

import { getPostSkus } from '../posts';

/** A post’s products that are still available. */
export function useReelProducts(item: IdeaPost): ProductListItem[] {
  const skus = getPostSkus(item);
  const { data } = useQuery({
    queryKey: useQueryKeys().productsBySku(skus),
    queryFn: skus.length > 0 ? () => unwrap(getProductsBySku(skus)) : skipToken,
    retry: retryUnlessRejected,
  });
  return getBlockProducts(data?.blocks);
}
