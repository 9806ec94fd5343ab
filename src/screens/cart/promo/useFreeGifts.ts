import { skipToken, useQuery } from '@tanstack/react-query';

import { CATALOGUE_STALE_TIME_MS } from '#/core/queryClient';
import { useQueryKeys } from '#/core/queryKeys';
import { useAppSelector } from '#/core/store';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getProductsBySku } from '#/services/listing';

/** The products of the cart’s free gift promotion, including those that aren’t earned yet. */
export function useFreeGifts() {
  const skus = useAppSelector(({ cart }) =>
    cart.cartData.cartMeta?.freebieInfo?.productSkus?.map((gift) => gift?.sku).join(),
  );
  return useQuery({
    queryKey: useQueryKeys().freeGifts(skus),
    queryFn: skus ? () => unwrap(getProductsBySku(skus.split(','))) : skipToken,
    retry: retryUnlessRejected,
    staleTime: CATALOGUE_STALE_TIME_MS,
  }).data;
}
